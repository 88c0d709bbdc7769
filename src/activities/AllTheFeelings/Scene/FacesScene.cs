using Toybox.Toys.Sounds;

namespace Mobbi.FeelingGood;

/// <summary>
/// Stage scene, in which a signpost shows a face, and the player swaps the body parts of a giant figure until it has the same face.
/// </summary>
sealed class FacesScene : SubScene
{
    /// <summary>X coordinate of the giant mix-and-match figure on the stage.</summary>
    public const float FigureX = .9f;

    const float FigureSize = 2.45f;
    const float StepHeight = .5f;
    const float ViewHeight = 5.6f;

    // Z coordinate of the small figures, which the player can put down anywhere in front of the giant figure's step.
    const float KidsZ = -3.1f;

    /// <summary>Canvas units per world unit at the giant figure's depth.</summary>
    const float CanvasUnitsPerUnit = 51.2f;

    protected override SoundBook SoundBook => FeelingSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, ViewHeight + .9f, -24), new(0, ViewHeight, 0));
        // Colour of the stage wings, which are visible beside the painted backdrop in wide windows.
        Colour wingColour = new(0x173442);
        LightingZone.Lighting = LightingPresets.RoomByDay with
        {
            SunLight = new(.95f, .86f, .72f), Vignette = .3f, SkyTop = wingColour, SkyMiddle = wingColour, SkyBottom = wingColour,
        };
        var game = AddController<SceneController_FG>();
        var builder = Add<CharacterBuilder_FG>(new(FigureX, StepHeight, 0), name: "Figure");
        builder.Transform.LocalEulerAngles = new(0, FacingCamera, 0);
        builder.Transform.LocalScale = new(FigureSize);

        this.AddStage();
        this.AddDrapes();
        builder.backgroundController = this.AddBackdrop();
        game.expressionsController = AddSignpost();
        builder.signpost = game.expressionsController;
        game.bodyPartChangeMenu = AddArrows(builder);
        builder.bodyPartChangeMenu = game.bodyPartChangeMenu;
        new FigurePartPrefabs(this).AddTo(builder);
        builder.faceVfx = AddSparkles(new(FigureX, 7, -2));
        builder.signpostVfx = AddSparkles(builder.signpost.Transform.Position.Add(y: StageModels.BoardHeight, z: -1));
        game.brevin = AddFigure<Tottle_FG>(Characters.Leo, new(-8.5f, 0, KidsZ), yaw: 120, scale: 1.3f);
        game.zimma = AddFigure<Tottle_FG>(Characters.Zuri, new(8.4f, 0, KidsZ), yaw: 240, scale: 1.3f);
        builder.figs = [game.brevin, game.zimma];
    }

    SignpostExpressionsController AddSignpost()
    {
        var post = Add("Signpost", new(-6, 0, 0), new(0, FacingCamera, 0));
        post.AddRenderer(StageModels.Signpost);
        post.AddTouchArea(new Vector3(5.2f, 5.2f, 1), new(0, StageModels.BoardHeight, .3f));
        return post.Add<SignpostExpressionsController>(sign =>
        {
            sign.spriteList = [.. Feeling.All.Select(static feeling => feeling.Portrait)];
            sign.expressionSound = [.. Feeling.All.Select(static feeling => feeling.Voice)];
            sign.expressionSpriteFrame = post.AddChild("Face", new(0, StageModels.BoardHeight, .72f), new(0, 180, 0))
                .AddRenderer((Texture?)null, new(4.2f, 4.2f));
        });
    }

    BodyPartChangeMenu AddArrows(CharacterBuilder_FG builder)
    {
        var canvas = AddCanvas("Arrows", new(1280, 720));
        var menu = canvas.Add<BodyPartChangeMenu>();
        menu.buttons =
        [
            AddArrow("Legs", height: 1.9f, Palette.Ocean, builder.ReplaceLeg),
            AddArrow("Body", height: 4.6f, Palette.Leaf, builder.ReplaceBody),
            AddArrow("Head", height: 7.5f, Palette.Poppy, builder.ReplaceHead),
            AddArrow("Hair", height: 10.1f, Palette.Plum, builder.ReplaceHair),
        ];
        return menu;

        UiButton AddArrow(string name, float height, Colour colour, Action replacePart)
        {
            const float DistanceFromFigure = 5.3f;
            var position = new Vector2((FigureX + DistanceFromFigure) * CanvasUnitsPerUnit, (height - ViewHeight) * CanvasUnitsPerUnit);
            var button = canvas.Rect.AddRoundButton(name, UiTextures.Arrow, colour, size: 104, position, new(.5f));
            button.Clicked += replacePart;
            return button;
        }
    }

    ParticleSystem AddSparkles(Vector3 position)
    {
        var parent = Add("Sparkles", position).Transform;
        var stars = AddBurst(ParticleEffect.Stars, default, parent, scale: 1.8f, seconds: 2);
        stars.Shape = EmissionShape.Hemisphere(.9f);
        stars.Speed = (4, 8);
        stars.Bursts.AddRange([new(.45f, 16), new(.9f, 16), new(1.5f, 16)]);
        return stars;
    }
}
