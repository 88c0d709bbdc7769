using Quillmark.JigsawPuzzle.Graphics;
using SkiaSharp;
using Toybox.Toys.Prizes;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Scene of the jigsaw puzzles: a checked blanket by lantern light, seen from above. The pieces lie in the xy plane, so the blanket stands
/// upright.
/// </summary>
sealed class JigsawScene : SubScene
{
    const float PuzzleWidth = 5.8f;
    const float PictureSize = 900;
    const float ButtonSize = 240;

    /// <summary>
    /// Target positions of the pieces. The first 4, 9 and 16 positions are also evenly distributed, for puzzles with fewer and larger
    /// pieces.
    /// </summary>
    static readonly Vector2[] spots =
    [
        new(-4.4f, -.3f), new(-.6f, 1.6f), new(1.3f, -2.3f), new(4.4f, 1.2f),
        new(-1.3f, -2.8f), new(1.9f, .5f), new(4.7f, -2.8f), new(-4.7f, -2.8f), new(-3.3f, 2.1f),
        new(3.2f, -3.1f), new(-5, 2.5f), new(-3.2f, -3.1f), new(1.6f, 2.5f), new(-2.3f, -.7f), new(5.1f, -1), new(-.4f, -1.1f),
        new(3.1f, 2.3f), new(2.2f, -.9f), new(3.7f, -.4f), new(-5.1f, 1), new(-2.6f, .7f), new(.3f, .3f), new(5, 2.5f), new(-3.7f, -1.7f),
        new(-1.9f, 2.5f),
    ];

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByLamp with { SunDirection = Vector3.Normalize(new(-.35f, .45f, -1)), Vignette = .6f };
        LightingZone.ShadowBounds = new(new(-11, -6, -3), new(11, 6, 2));
        Data.SetCamera(new(0, 0, -15), default);
        Data.fourToThreeScreenCamOffset = 3;
        Data.ambientLoop = Sound.GetClip("sfx_hh_ambience_ditl_night_loop");
        AddBlanket();

        var jigsaw = AddController<JigsawPuzzlesController>();
        jigsaw.textures = Postcards.RenderAll();
        jigsaw.ppuMultiplier = (Postcards.Pixels / PuzzleWidth).Rounded();
        jigsaw.outterMasks = [EdgeMask.Tab];
        jigsaw.innerMasks = [EdgeMask.Tab.Mirrored()];
        jigsaw.container = Add("Pieces").Transform;
        jigsaw.originPoint = Add("Origin").Transform;
        jigsaw.centerPoint = Add("Middle", new(0, -.4f, -.4f)).Transform;
        jigsaw.finishView = new(new(0, .1f, -20), new(0, .1f, 0));
        jigsaw.finishPoint = Add("Way out", new(-22, 0, 0)).Transform;
        jigsaw.startPiecePoints = [.. spots.Select(position => Add("Spot", new(position, 0)).Transform)];
        jigsaw.holderTemplate = Add<PieceHolder>(name: "Group");
        jigsaw.holderTemplate.Object.IsActive = false;
        jigsaw.pieceTemplate = AddPieceTemplate();
        AddCelebration(jigsaw);

        var view = AddCanvas("Puzzle view", new(2048, 1536), distance: 11).Rect;
        view.RequireInParents<UiRoot>().SortingOrder = 10;
        jigsaw.puzzleView = view.Object;
        jigsaw.puzzleBoard = AddBoard(view);
        jigsaw.puzzleHint = AddHintPanel(view);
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

    void AddCelebration(JigsawPuzzlesController jigsaw)
    {
        jigsaw.collectableObject = this.AddStarRow(3, Data, distance: 10);
        jigsaw.confettis =
            [.. ((float[])[-4.5f, 4.5f]).Select(x => this.AddSpray(ParticleEffect.Confetti, new(x, -4.5f, -1.5f), scale: .7f))];
        var rain = this.AddSpray(ParticleEffect.Confetti, new(0, 6, -1.2f));
        jigsaw.rainConfetti = rain;
        rain.Bursts.Clear();
        rain.Loops = true;
        rain.Rate = 16;
        rain.Speed = 0;
        rain.Size = (.12f, .2f);
        rain.Shape = EmissionShape.Box(new(18, 0, 0));
        var stars = this.AddSpray(ParticleEffect.Sparkles, new(0, 0, -1.3f));
        jigsaw.shinyStars = stars;
        stars.PlaysOnStart = false;
        stars.Shape = EmissionShape.Box(new(7, 0, 7));
    }

    static PuzzleBoard AddBoard(UiRect view)
    {
        var rect = view.AddChild("Board", new(1200, 1400), new(0, 1550));
        var board = rect.Object.Add<PuzzleBoard>();
        board.borderImage = rect.AddPanel("Border", Palette.Honey, new(PictureSize + 90), new(0, 90));
        board.puzzleImage = board.borderImage.Rect.AddChild("Picture", new(PictureSize), new(0, 4)).Object.Add<UiImage>();
        board.borderImage.Object.Add<UiButton>(static button => button.PressDepth = .03f).Clicked += board.HandleImageTap;
        var picture = board.puzzleImage.Rect;
        board.verticalLines = [.. Enumerable.Range(0, 4).Select(_ => picture.AddChild("Line", new(7, PictureSize)).Object.Add<UiImage>())];
        board.horizontalLines =
            [.. Enumerable.Range(0, 4).Select(_ => picture.AddChild("Line", new(PictureSize, 7)).Object.Add<UiImage>())];
        var start =
            picture.AddRoundButton("Start", UiTextures.Arrow, Palette.Leaf, size: 190, new Vector2(PictureSize, -PictureSize) * .44f);
        start.Clicked += board.HandleImageTap;
        board.startIcon = start.Transform;

        board.buttonPanel = AddDifficultyButtons(rect);
        return board;
    }

    static SelectionButtonPanel AddDifficultyButtons(UiRect board)
    {
        var row = board.AddChild("Difficulties", new(1200, ButtonSize), new(0, -580));
        var panel = row.Object.Add<SelectionButtonPanel>();
        var group = row.Object.Add<UiToggleGroup>();
        panel.toggle4 = AddToggle(4, -1.5f);
        panel.toggle9 = AddToggle(9, -.5f);
        panel.toggle16 = AddToggle(16, .5f);
        panel.toggle25 = AddToggle(25, 1.5f);
        return panel;

        UiToggle AddToggle(int level, float column)
        {
            var button = row.AddChild($"{level} pieces", new(ButtonSize), new(column * (ButtonSize + 30), 0));
            var choice = button.Object.Add<JigsawToggle>();
            choice.panel = panel;
            choice.value = JigsawPuzzleSelectionData.ForLevel(level);
            var colour = (Colour)choice.value.Color;
            choice.toggleOnImage = button.AddPanel("On", Palette.Milk, new(ButtonSize + 16));
            choice.toggleOffImage = button.AddPanel("Off", colour, new(ButtonSize - 30));
            var plate = button.AddPanel("Plate", colour, new(ButtonSize - 30)).Rect;
            plate.AddImage("Cut", DrawSquares(choice.value.Side), new(ButtonSize - 90), new(0, 4));
            choice.toggle = button.Object.Add<UiToggle>();
            choice.toggle.Group = group;
            choice.toggle.Changed += _ => panel.ToggleButtonHandler(choice);
            return choice.toggle;
        }
    }

    /// <summary>Draws a grid that shows into how many pieces the picture will be cut.</summary>
    static Texture DrawSquares(int side) => Texture.FromDrawing(160, 160, canvas =>
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        float cell = 160f / side;
        for (int i = 0; i < side * side; i++)
            canvas.DrawRoundRect(i % side * cell + 3, i / side * cell + 3, cell - 6, cell - 6, cell / 6, cell / 6, paint);
    });

    static JigsawHintPanel AddHintPanel(UiRect view)
    {
        var cover = view.AddChild("Close the hint").FillParent().Object;
        cover.Add<UiImage>().Colour = new(0, 0, .1f, Alpha: .45f);
        var frame = view.AddPanel("Hint", Palette.Milk, new(256), new(-30, -30), Vector2.One);
        var hint = frame.Object.Add<JigsawHintPanel>();
        hint.parentTransform = view;
        hint.fullScreenCloseButton = cover;
        hint.hintImage = frame.Rect.AddChild("Picture").FillParent(new(22)).Object.Add<UiImage>();
        frame.Object.Add<UiButton>().Clicked += hint.HandleTap;
        cover.Add<UiButton>(static button => button.PressDepth = 0).Clicked += hint.HandleTap;
        return hint;
    }

    void AddBlanket()
    {
        const float FlatObjectTilt = 12;
        var ground = Add("Blanket", new(0, 0, .6f), new(-90, 0, 0), scale: .55f).Transform;
        var wool = Pattern.Gingham(new(0x943C58), new(0x743350)) with { Size = 1.6f };
        Add(new TableBackdrop(wool) { ClothSize = new(24.5f, 15.2f), Table = Pattern.Grass(new(0x3C7858)) }, parent: ground);
        AddObject(Toy.Lantern(), -11.2f, -6.4f, 2.6f, "sfx_lantern_bell").AddChild("Light", new(.3f, .6f, -.6f))
            .Add<Glow>(static glow => glow.Range = 9);
        AddObject(Toy.Mug(Palette.Sky), 11, -6.2f, 2.3f, "sfx_cup_knock");
        AddObject(Toy.Biscuit(), 11.2f, -2.9f, 2, "sfx_biscuit_crunch", FlatObjectTilt);
        AddObject(Toy.Compass(), -10.9f, 3.4f, 1.7f, "sfx_compass_spin", FlatObjectTilt);

        // Objects are tilted back, so that the camera above does not show only their tops.
        SceneObject AddObject(Toy toy, float x, float z, float size, string sound, float tilt = 55)
        {
            var sceneObject = Add(toy, new(x, .4f, z), scale: size, parent: ground);
            sceneObject.Transform.LocalEulerAngles = new(tilt, 0, x / 2);
            return sceneObject.AddTapResponse(sound).Object;
        }
    }
}
