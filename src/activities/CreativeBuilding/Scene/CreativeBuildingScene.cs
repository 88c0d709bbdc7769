namespace Mobbi.CreativeBuilding;

/// <summary>
/// A picture book with a model on each page. It stands on a board of pegs in the middle; loose bricks lie on the ground before that, and
/// people and animals are about who like to sit on what is built.
/// </summary>
sealed partial class CreativeBuildingScene : Scene
{
    /// <summary>Pegs along the boards, and how high those are.</summary>
    const int Pegs = 10, Layers = 3;

    const float Top = Layers * Grid.Layer;

    /// <summary>Where people walk and where loose bricks lie, before the boards.</summary>
    const float PeopleAt = -1.85f, LooseAt = -3.4f;

    static readonly Vector3 camera = new(0, 7.6f, -20.4f), pivot = new(0, 4.05f, 0);

    readonly Level[] levels = Levels.All;

    FreeBuildController controller = null!;
    BrickBuilding building = null!;

    protected override void Build()
    {
        var view = Look();
        controller = Add<FreeBuildController>(name: "Free building");
        building = Building(view.cameraWraperTransform!);
        controller.buildBlueprints = [.. levels.Select(Page)];
        building.humanBricks = [Marker()];
        party = Add("Party").With<Party>(party => party.controller = controller);
        Sounds();
        Panel(view);
        controller.highlightOptions = [.. highlighters.Select(known => known.Value)];
        Surroundings(view.cameraWraperTransform!);
        Add("Play clock").AddPlayClock(CreativeBuildingSet.Puzzles).startsByItself = true;
    }

    FreeBuildLevelTransition Look()
    {
        Transform wrapper = Add("Camera wrapper", camera).Transform, middle = Add("Camera pivot", pivot).Transform;
        var sway = wrapper.Object.Child("Camera sway");
        sway.With<CameraGyroEffect>(effect => (effect.camWrapper, effect.camPivot) = (sway.Transform, middle));
        var eye = sway.Child("Camera").With<Camera>(eye => (eye.IsMain, eye.Field, eye.Sharp) = (true, 31, new(15.5f, 40)));
        sway.With<CameraEffects>(effects => effects.camTransform = eye.Transform);
        sway.Transform.LookAt(middle.Position);
        return Add("Pages").With<FreeBuildLevelTransition>(pages => (pages.cameraWraperTransform, pages.gyroPivotTransform) =
            (wrapper, middle));
    }

    // It goes along with the view; its place is where loose bricks fall.
    BrickBuilding Building(Transform view)
    {
        var area = view.Object.Child("Brick building", new Vector3(0, Top, LooseAt) - camera).With<BrickBuilding>();
        area.aSource = area.With<SoundSource>();
        (area.clickAudioClip, area.unclickAudioClip) = (Sound.Clip("brick_click"), Sound.Clip("brick_unclick"));
        return area;
    }

    void Sounds()
    {
        controller.aSourceOneShot = controller.With<SoundSource>();
        (controller.explodingBlockClip, controller.tapMoveClip) = (Sound.Clip("brick_whoosh"), Sound.Clip("brick_movement"));
        (controller.starAppearClip, controller.starTapPlacedClip) =
            (Sound.Clip("sfx_default_starAppear"), Sound.Clip("sfx_default_star_ping"));
        (controller.promptClip, controller.celebrationClip) = (Sound.Clip("brick_prompt"), Sound.Clip("sfx_default_kids_cheer"));
        controller.confettiClip = [Sound.Clip("confetti_01"), Sound.Clip("confetti_02"), Sound.Clip("confetti_03")];
        controller.celebrationConfettiC = Confetti(180);
        controller.celebrationConfettiL = Confetti(-28);
        controller.celebrationConfettiR = Confetti(28);
        var music = Add("Music").With<SoundSource>(source => (source.Clip, source.Loops, source.Volume) =
            (Sound.Clip("mus_building_loop"), true, 0));
        music.With<BasicBGMusic>(tune => tune.aSource = music);

        SceneObject Confetti(float lean)
        {
            var paper = Add(Spray.Confetti);
            paper.Transform.LocalAngles = new(0, 0, lean);
            paper.Get<ParticleSystem>()!.PlaysOnStart = true;
            paper.IsActive = false;
            return paper;
        }
    }
}
