using Quillmark.JigsawPuzzle.Graphics;
using SkiaSharp;
using Toybox.Toys.Prizes;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Sub-scene of the jigsaw puzzles: a checked blanket by lantern light, seen from above. The pieces lie in the xy plane, so the blanket
/// stands upright.
/// </summary>
sealed class JigsawScene : SubScene
{
    const float PuzzleWidth = 5.8f;
    const float PictureSize = 900;
    const float ButtonSize = 240;

    /// <summary>Width of the lines on the picture that show where it will be cut, in canvas units.</summary>
    const float LineWidth = 7;

    /// <summary>
    /// Positions to which the pieces of a new puzzle move. The first 4, 9 and 16 positions are also evenly distributed, for puzzles with
    /// fewer and larger pieces.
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
        controller.originPoint = Add("Origin").Transform;
        controller.centerPoint = Add("Middle", new(0, -.4f, -.4f)).Transform;
        controller.finishView = new(new(0, .1f, -20), new(0, .1f, 0));
        controller.finishPoint = Add("Way out", new(-22, 0, 0)).Transform;
        controller.startPiecePoints = [.. startPositions.Select(position => Add("Spot", new(position, 0)).Transform)];
        controller.holderTemplate = Add<PieceHolder>(name: "Group");
        controller.holderTemplate.Object.IsActive = false;
        controller.pieceTemplate = AddPieceTemplate();
        return controller;
    }

    void AddPuzzleView(JigsawPuzzlesController controller)
    {
        var view = AddCanvas("Puzzle view", new(2048, 1536), distance: 11).Rect;
        view.RequireInParents<UiRoot>().SortingOrder = 10;
        controller.puzzleView = view.Object;
        controller.puzzleBoard = AddBoard(view);
        controller.puzzleHint = AddHintPanel(view);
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

    static PuzzleBoard AddBoard(UiRect view)
    {
        var rect = view.AddChild("Board", new(1200, 1400), new(0, 1550));
        var board = rect.Object.Add<PuzzleBoard>();
        board.borderImage = rect.AddPanel("Border", Palette.Honey, new(PictureSize + 90), new(0, 90));
        board.puzzleImage = board.borderImage.Rect.AddChild("Picture", new(PictureSize), new(0, 4)).Object.Add<UiImage>();
        board.borderImage.Object.Add<UiButton>(static button => button.PressDepth = .03f).Clicked += board.HandleImageTap;
        var picture = board.puzzleImage.Rect;
        board.verticalLines = AddLines(picture, new(LineWidth, PictureSize));
        board.horizontalLines = AddLines(picture, new(PictureSize, LineWidth));
        var startPosition = new Vector2(PictureSize, -PictureSize) * .44f;
        var start = picture.AddRoundButton("Start", UiTextures.Arrow, Palette.Leaf, size: 190, startPosition);
        start.Clicked += board.HandleImageTap;
        board.startIcon = start.Transform;
        board.buttonPanel = AddDifficultyButtons(rect);
        return board;
    }

    // Adds the lines that show where the picture will be cut, as many as the highest difficulty needs.
    static UiImage[] AddLines(UiRect picture, Vector2 size) =>
        [.. Enumerable.Range(0, 4).Select(_ => picture.AddChild("Line", size).Object.Add<UiImage>())];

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

        UiToggle AddToggle(int pieceCount, float column)
        {
            var button = row.AddChild($"{pieceCount} pieces", new(ButtonSize), new(column * (ButtonSize + 30), 0));
            var choice = button.Object.Add<JigsawToggle>();
            choice.panel = panel;
            choice.value = JigsawPuzzleSelectionData.ForLevel(pieceCount);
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

    /// <summary>Draws the icon for a difficulty: a grid that shows into how many pieces the picture will be cut.</summary>
    /// <param name="side">Number of pieces along each side.</param>
    static Texture DrawSquares(int side) => Texture.FromDrawing(width: 160, height: 160, canvas =>
    {
        const float Gap = 6;
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        float cell = 160f / side;
        float squareSize = cell - Gap;
        float cornerRadius = cell / 6;
        for (int row = 0; row < side; row++)
            for (int column = 0; column < side; column++)
            {
                float x = column * cell + Gap / 2;
                float y = row * cell + Gap / 2;
                canvas.DrawRoundRect(x, y, squareSize, squareSize, cornerRadius, cornerRadius, paint);
            }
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
