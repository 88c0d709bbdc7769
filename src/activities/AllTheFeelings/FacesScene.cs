using Toybox.Toys.Sounds;
using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood;

/// <summary>
/// Sub-scene with a stage: a signpost shows a face, and the player exchanges the body parts of a giant figure until it has the same face.
/// </summary>
sealed class FacesScene : SubScene
{
    const float FigureX = .9f;
    const float FigureSize = 2.45f;
    const float StepHeight = .5f;
    const float ViewHeight = 5.6f;
    const float BackclothZ = 4.5f;

    /// <summary>Canvas units per world unit, at the depth of the giant figure on the stage.</summary>
    const float CanvasUnitsPerUnit = 51.2f;

    protected override SoundBook Book => FeelingSounds.Book;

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

        AddStage();
        AddDrapes();
        builder.backgroundController = AddBackcloth();
        game.expressionsController = AddSignpost();
        builder.signpost = game.expressionsController;
        game.bodyPartChangeMenu = AddArrows(builder);
        builder.bodyPartChangeMenu = game.bodyPartChangeMenu;
        AddParts(builder);
        builder.faceVfx = AddSparkles(new(FigureX, 7, -2));
        builder.signpostVfx = AddSparkles(builder.signpost.Transform.Position.Add(y: StageToys.BoardHeight, z: -1));
        game.brevin = AddFigure<Tottle_FG>(Characters.Leo, new(-9.4f, 0, -.8f), yaw: 120, scale: 1.3f);
        game.zimma = AddFigure<Tottle_FG>(Characters.Zuri, new(9.3f, 0, -.8f), yaw: 240, scale: 1.3f);
        builder.figs = [game.brevin, game.zimma];
    }

    void AddStage()
    {
        Add(new FloorPanel(Pattern.Boards(new(0xE2B983))) { BackZ = BackclothZ });
        Add("Step", new(FigureX, 0, 0)).AddRenderer(StageToys.Step);
    }

    void AddDrapes()
    {
        foreach (int side in (int[])[-1, 1])
        {
            var drape = Add("Drape", new(13.6f * side, 0, BackclothZ - 1));
            drape.AddChild("Look").AddRenderer(StageToys.Drape).Transform.LocalScale = new(-side, 1, 1);
            drape.AddTouchArea(new Vector3(4, 13, 1), new(-1.5f * side, 6.5f, 0));
            drape.AddTapResponse(sound: "cloth_movement", movement: "Pulse");
        }
        Add("Valance", new(0, 13.6f, BackclothZ - 1.4f)).AddRenderer(StageToys.Valance);
    }

    BackgroundController AddBackcloth()
    {
        var background = Add<BackgroundController>(new(0, 7.4f, BackclothZ), name: "Backcloth");
        background.backgrounds = [.. Feeling.All.Select(static feeling => feeling.Backdrop.Draw())];
        background.backdropRenderer = background.Object.AddChild("Cloth").AddRenderer((Texture?)null, new(32, 16), order: -2);
        background.next = background.Object.AddChild("Next", new(0, 0, -.05f)).AddRenderer((Texture?)null, new(32, 16), order: -1);
        return background;
    }

    SignpostExpressionsController AddSignpost()
    {
        var post = Add("Signpost", new(-6, 0, 0), new(0, FacingCamera, 0));
        post.AddRenderer(StageToys.Signpost);
        post.AddTouchArea(new Vector3(5.2f, 5.2f, 1), new(0, StageToys.BoardHeight, .3f));
        return post.Add<SignpostExpressionsController>(sign =>
        {
            sign.spriteList = [.. Feeling.All.Select(static feeling => feeling.Portrait)];
            sign.expressionSound = [.. Feeling.All.Select(static feeling => feeling.Voice)];
            sign.expressionSpriteFrame = post.AddChild("Face", new(0, StageToys.BoardHeight, .72f), new(0, 180, 0))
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
            const float DistanceFromFigure = 4.9f;
            var position = new Vector2((FigureX + DistanceFromFigure) * CanvasUnitsPerUnit, (height - ViewHeight) * CanvasUnitsPerUnit);
            var button = canvas.Rect.AddRoundButton(name, UiTextures.Arrow, colour, size: 104, position, new(.5f));
            button.Clicked += replacePart;
            return button;
        }
    }

    void AddParts(CharacterBuilder_FG builder)
    {
        Vector3 legsSize = new(1.7f, LegModels.Height, 1.2f);
        builder.legList = AddStackedParts("Legs", BodyPartType.Leg, LegModels.All, legsSize);
        Vector3 bodySize = new(2.4f, TorsoModels.Height, 1.2f);
        builder.bodyList = AddStackedParts("Body", BodyPartType.Body, TorsoModels.All, bodySize);

        foreach (var (i, model) in HeadModels.Hairstyles.Index())
        {
            var hair = new Toy { Name = $"Hair {i + 1}", RiggedModel = model, CollisionShapes = [] };
            builder.hairList.Add(AddPart(hair, BodyPartType.Hair, new(2, .9f, 1.6f), topHeight: 0, colliderBottom: 1.1f));
        }
        foreach (var feeling in Feeling.All) builder.headList.Add(AddHead(feeling));
    }

    // Adds the prefabs of the giant figure's legs or bodies, which carry another body part on top.
    List<BodyPartBrick_FG> AddStackedParts(string name, BodyPartType type, Model[] models, Vector3 size)
    {
        List<BodyPartBrick_FG> parts = [];
        foreach (var (i, model) in models.Index())
        {
            var toy = new Toy { Name = $"{name} {i + 1}", Model = model, CollisionShapes = [] };
            parts.Add(AddPart(toy, type, size, topHeight: size.Y));
        }
        return parts;
    }

    BodyPartBrick_FG AddHead(Feeling feeling)
    {
        var toy = new Toy { Name = $"{feeling.Face} head", RiggedModel = HeadModels.CreateHead(feeling), CollisionShapes = [] };
        var head = AddPart(toy, BodyPartType.Head, new(2, 1.15f, 1.6f), topHeight: 0);
        head.Add<Blinking>();
        head.celebrationAudio = feeling.CelebrationTune;
        return head;
    }

    BodyPartBrick_FG AddPart(Toy toy, BodyPartType type, Vector3 colliderSize, float topHeight, float colliderBottom = 0)
    {
        var part = Add(toy);
        part.AddTouchArea(colliderSize, new(0, colliderBottom + colliderSize.Y / 2, 0));
        part.Add<MobbiTouchInput>();
        var brick = part.Add<BodyPartBrick_FG>();
        brick.bodyPartType = type;
        brick.topPosition = part.AddChild("Top", new(0, topHeight, 0)).Transform;
        MakeTemplate(part);
        return brick;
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
