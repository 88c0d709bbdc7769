using Quillmark.JigsawPuzzle.Graphics;
using Toybox.Toys.Prizes;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Sub-scene of the jigsaw puzzles: a checked blanket by lantern light, seen from above. The pieces lie in the xy plane, so the blanket is
/// modelled upright.
/// </summary>
sealed class JigsawScene : SubScene
{
    const float PuzzleWidth = 5.8f;

    /// <summary>
    /// Target positions for scattering the pieces of a new puzzle. The first 4, 9 and 16 positions are evenly spread too, for puzzles with
    /// fewer, larger pieces.
    /// </summary>
    static readonly Vector2[] startPositions =
    [
        new(-4.4f, -.3f), new(-.6f, 1.6f), new(1.3f, -2.3f), new(4.4f, 1.2f),
        new(-1.3f, -2.8f), new(1.9f, .5f), new(4.7f, -2.8f), new(-4.7f, -2.8f), new(-3.3f, 2.1f),
        new(3.2f, -3.1f), new(-5, 2.5f), new(-3.2f, -3.1f), new(1.6f, 2.5f), new(-2.3f, -.7f), new(5.1f, -1), new(-.4f, -1.1f),
        new(3.1f, 2.3f), new(2.2f, -.9f), new(3.7f, -.4f), new(-5.1f, 1), new(-2.6f, .7f), new(.3f, .3f), new(5, 2.5f), new(-3.7f, -1.7f),
        new(-1.9f, 2.5f),
    ];

    protected override void Build()
    {
        SetUpView();
        AddBlanket();
        var controller = AddPuzzleController();
        AddCelebration(controller);
        AddPuzzleView(controller);
    }

    void SetUpView()
    {
        LightingZone.Lighting = LightingPresets.RoomByLamp with { SunDirection = Vector3.Normalize(new(-.35f, .45f, -1)), Vignette = .6f };
        LightingZone.ShadowBounds = new(new(-11, -6, -3), new(11, 6, 2));
        ViewSettings.SetCamera(new(0, 0, -15), default);
        ViewSettings.fourToThreeScreenCamOffset = 3;
        ViewSettings.ambientLoop = Sound.GetClip("sfx_hh_ambience_ditl_night_loop");
    }

    JigsawPuzzlesController AddPuzzleController()
    {
        var controller = AddController<JigsawPuzzlesController>();
        controller.textures = Postcards.RenderAll();
        controller.ppuMultiplier = (Postcards.Pixels / PuzzleWidth).Rounded();
        controller.outterMasks = [EdgeMask.Tab];
        controller.innerMasks = [EdgeMask.Tab.Mirrored()];
        controller.container = Add("Pieces").Transform;
        controller.originPoint = Add("Origin", new(0, 8, 0)).Transform;
        controller.centerPoint = Add("Middle", new(0, -.4f, -.4f)).Transform;
        controller.finishView = new(new(0, .1f, -20), new(0, .1f, 0));
        controller.finishPoint = Add("Exit point", new(-22, 0, 0)).Transform;
        controller.startPiecePoints = [.. startPositions.Select(position => Add("Spot", new(position, 0)).Transform)];
        controller.holderTemplate = Add<PieceHolder>(name: "Group");
        controller.holderTemplate.Object.IsActive = false;
        controller.pieceTemplate = AddPieceTemplate();
        return controller;
    }

    void AddPuzzleView(JigsawPuzzlesController controller)
    {
        var canvas = AddCanvas("Puzzle view", new(2048, 1536), distance: 11);
        canvas.SortingOrder = 10;
        controller.puzzleView = canvas.Rect.Object;
        controller.puzzleBoard = canvas.Rect.AddPuzzleBoard();
        controller.puzzleHint = canvas.Rect.AddHintPanel();
    }

    Piece AddPieceTemplate()
    {
        var piece = Add<Piece>();
        piece.Object.IsActive = false;
        piece.Renderer = piece.Object.AddChild("Picture").Add<MeshRenderer>();
        piece.shadow = piece.Object.AddChild("Shadow").Add<MeshRenderer>();
        piece.heightRange = new(-3.9f, 3.2f);
        piece.Object.Add<BoxCollider>();
        piece.Object.Add<DraggableItem>();
        return piece;
    }

    void AddCelebration(JigsawPuzzlesController controller)
    {
        controller.collectableObject = this.AddStarRow(3, ViewSettings, distance: 10);
        controller.confettis = [AddConfetti(x: -4.5f), AddConfetti(x: 4.5f)];
        controller.rainConfetti = AddConfettiRain();
        controller.shinyStars = this.AddParticleEffect(ParticleEffect.Sparkles, new(0, 0, -1.3f));
        controller.shinyStars.PlaysOnStart = false;
        controller.shinyStars.Shape = EmissionShape.Box(new(7, 0, 7));

        ParticleSystem AddConfetti(float x) => this.AddParticleEffect(ParticleEffect.Confetti, new(x, -4.5f, -1.5f), scale: .7f);
    }

    ParticleSystem AddConfettiRain()
    {
        var rain = this.AddParticleEffect(ParticleEffect.Confetti, new(0, 6, -1.2f));
        rain.Bursts.Clear();
        rain.Loops = true;
        rain.Rate = 16;
        rain.Speed = 0;
        rain.Size = (.12f, .2f);
        rain.Shape = EmissionShape.Box(new(18, 0, 0));
        return rain;
    }

    void AddBlanket()
    {
        const float UprightObjectTilt = 55;
        const float FlatObjectTilt = 12;
        var ground = Add("Blanket", new(0, 0, .6f), new(-90, 0, 0), scale: .55f).Transform;
        var wool = Pattern.Gingham(new(0x943C58), new(0x743350)) with { Size = 1.6f };
        Add(new TableBackdrop(wool) { ClothSize = new(24.5f, 15.2f), Table = Pattern.Grass(new(0x3C7858)) }, parent: ground);
        var lantern = AddObject(Toy.Lantern(), x: -11.2f, z: -6.4f, size: 2.6f, UprightObjectTilt, sound: "sfx_lantern_bell");
        lantern.AddChild("Light", new(.3f, .6f, -.6f)).Add<Glow>(static glow => glow.Range = 9);
        AddObject(Toy.Mug(Palette.Sky), x: 11, z: -6.2f, size: 2.3f, UprightObjectTilt, sound: "sfx_cup_knock");
        AddObject(Toy.Biscuit(), x: 11.2f, z: -2.9f, size: 2, FlatObjectTilt, sound: "sfx_biscuit_crunch");
        AddObject(Toy.Compass(), x: -10.9f, z: 3.4f, size: 1.7f, FlatObjectTilt, sound: "sfx_compass_spin");

        // Objects are tilted back, so that the camera above does not show only their tops.
        SceneObject AddObject(Toy toy, float x, float z, float size, float tilt, string sound)
        {
            var sceneObject = Add(toy, new(x, .4f, z), scale: size, parent: ground);
            sceneObject.Transform.LocalEulerAngles = new(tilt, 0, x / 2);
            return sceneObject.AddTapResponse(sound).Object;
        }
    }
}
