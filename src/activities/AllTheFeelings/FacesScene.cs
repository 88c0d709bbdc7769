using Toybox.Toys.Sounds;
using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood;

/// <summary>A small stage, seen straight on: a signpost with a face, and a giant figure whose head can have it too.</summary>
sealed class FacesScene : SubScene
{
    const float FigureX = .9f;
    const float FigureSize = 2.45f;
    const float StepHeight = .5f;
    const float Middle = 5.6f;
    const float Back = 4.5f;

    /// <summary>Units of the canvas for one of the world at the figure.</summary>
    const float CanvasUnitsPerUnit = 51.2f;

    protected override SoundBook Book => FeelingSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, Middle + .9f, -24), new(0, Middle, 0));
        // In a wide window the dark wings show beside the cloth.
        Colour wings = new(0x173442);
        LightingZone.Lighting = LightingPresets.RoomByDay with
        {
            SunLight = new(.95f, .86f, .72f), Vignette = .3f, SkyTop = wings, SkyMiddle = wings, SkyBottom = wings,
        };
        var game = AddController<SceneController_FG>();
        var builder = Add<CharacterBuilder_FG>(new(FigureX, StepHeight, 0), "Figure");
        builder.Transform.LocalAngles = new(0, FacingCamera, 0);
        builder.Transform.LocalScale = new(FigureSize);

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

    BackgroundController AddBackcloth()
    {
        Add(new FloorPanel(Pattern.Boards(new(0xE2B983))) { Back = Back });
        Add("Step", new(FigureX, 0, 0)).AddRenderer(StageToys.Step);
        foreach (int side in (int[])[-1, 1])
        {
            var drape = Add("Drape", new(13.6f * side, 0, Back - 1));
            drape.AddChild("Look").AddRenderer(StageToys.Drape).Transform.LocalScale = new(-side, 1, 1);
            drape.Touchable(new Vector3(4, 13, 1), new(-1.5f * side, 6.5f, 0));
            drape.WithTapResponse("cloth_movement", "Pulse");
        }
        Add("Valance", new(0, 13.6f, Back - 1.4f)).AddRenderer(StageToys.Valance);

        var back = Add<BackgroundController>(new(0, 7.4f, Back), "Backcloth");
        back.backgrounds = [.. Feeling.All.Select(static feeling => feeling.Backdrop.Draw())];
        back.cloth = back.Object.AddChild("Cloth").AddRenderer((Texture?)null, new(32, 16), order: -2);
        back.next = back.Object.AddChild("Next", new(0, 0, -.05f)).AddRenderer((Texture?)null, new(32, 16), order: -1);
        return back;
    }

    SignpostExpressionsController AddSignpost()
    {
        var post = Add("Signpost", new(-6, 0, 0), new(0, FacingCamera, 0));
        post.AddRenderer(StageToys.Signpost);
        post.Touchable(new Vector3(5.2f, 5.2f, 1), new(0, StageToys.BoardHeight, .3f));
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
            Arrow("Legs", 1.9f, Palette.Ocean, builder.ReplaceLeg), Arrow("Body", 4.6f, Palette.Leaf, builder.ReplaceBody),
            Arrow("Head", 7.5f, Palette.Poppy, builder.ReplaceHead), Arrow("Hair", 10.1f, Palette.Plum, builder.ReplaceHair),
        ];
        return menu;

        UiButton Arrow(string name, float height, Colour colour, Action replace)
        {
            var button = canvas.Rect.AddRoundButton(name, UiTextures.Arrow, colour, 104,
                new((FigureX + 4.9f) * CanvasUnitsPerUnit, (height - Middle) * CanvasUnitsPerUnit), new(.5f));
            button.Clicked += replace;
            return button;
        }
    }

    void AddParts(CharacterBuilder_FG builder)
    {
        builder.legList = [.. FigureParts.Legs.Select(static (model, i) =>
            new Toy { Name = $"Legs {i + 1}", Model = model, CollisionShapes = [] })
            .Select(toy => Part(toy, BodyPartType.Leg, new(1.7f, FigureParts.LegsHeight, 1.2f), FigureParts.LegsHeight))];
        builder.bodyList = [.. FigureParts.Bodies.Select(static (model, i) =>
            new Toy { Name = $"Body {i + 1}", Model = model, CollisionShapes = [] })
            .Select(toy => Part(toy, BodyPartType.Body, new(2.4f, FigureParts.BodyHeight, 1.2f), FigureParts.BodyHeight))];
        builder.hairList = [.. FigureParts.Heads.Select(static (rig, i) =>
            new Toy { Name = $"Hair {i + 1}", Puppet = rig, CollisionShapes = [] })
            .Select(toy => Part(toy, BodyPartType.Hair, new(2, .9f, 1.6f), 0, lower: 1.1f))];
        foreach (var feeling in Feeling.All)
        {
            var head = Part(new Toy { Name = $"{feeling.Face} head", Puppet = FigureParts.Head(feeling), CollisionShapes = [] },
                BodyPartType.Head, new(2, 1.15f, 1.6f), 0);
            head.Add<Blinking>();
            head.celebrationAudio = feeling.Tune;
            builder.headList.Add(head);
        }
    }

    BodyPartBrick_FG Part(Toy toy, BodyPartType type, Vector3 size, float height, float lower = 0)
    {
        var part = Add(toy);
        part.Touchable(size, new(0, lower + size.Y / 2, 0));
        part.Add<MobbiTouchInput>();
        var brick = part.Add<BodyPartBrick_FG>();
        brick.bodyPartType = type;
        brick.topPosition = part.AddChild("Top", new(0, height, 0)).Transform;
        AddTemplate(part);
        return brick;
    }

    ParticleSystem AddSparkles(Vector3 position)
    {
        var holder = Add("Sparkles", position);
        var stars = Burst(ParticleEffect.Stars, default, holder.Transform, scale: 1.8f, seconds: 2);
        stars.Shape = EmissionShape.Hemisphere(.9f);
        stars.Speed = (4, 8);
        stars.Bursts.AddRange([new(.45f, 16), new(.9f, 16), new(1.5f, 16)]);
        return stars;
    }
}
