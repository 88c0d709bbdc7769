/*
 * Builds the maze's board, its frame and the four template pieces that a MazeGame plays with.
 * Furnish places the camera and a canvas before it, centres the board on that canvas, and hands
 * the MazeGame a pool made from the templates. Player, Home, Path and Wall each start from Piece,
 * which makes the hidden object with its rect, picture and collider, and then add what is special
 * to them. Sizes on the canvas are in its own units, 150 to a cell, while Frame counts in world
 * units, one to a cell.
 */
using Mobbi.Mazes;

namespace Toybox.Examples;

/// <summary>
/// A garden on a board: the puppy wants to go home. Lead it with a finger, or tap where it should run.
/// </summary>
sealed class MazeBoard : Meadow
{
    // Pieces look for walls in units of the world: a cell has to be one.
    const float Cell = 150, Distance = 18.3f, High = 1575;

    static readonly Vector3 eyeAt = new(0, 6.1f, -20);

    /// <summary>
    /// Both models are made once and shared by the walls; MazeGame chooses between them for each
    /// wall.
    /// </summary>
    static readonly Model hedge = Hedge(peg: true), flowerBed = Hedge(peg: false);

    /// <summary>
    /// A single pixel for pieces that show a toy or a brick instead of a picture. MazeGame takes a
    /// width of 1 to mean that nothing grows on a wall, so it must not get wider.
    /// </summary>
    static readonly Picture none = Picture.OfPixels(1, 1, new byte[4]),
        paw = Drawing("""
            <g fill="#ec8812"><ellipse cx="50" cy="64" rx="19" ry="15"/>
            <ellipse cx="25" cy="46" rx="8" ry="10"/><ellipse cx="41" cy="33" rx="8" ry="11"/>
            <ellipse cx="59" cy="33" rx="8" ry="11"/><ellipse cx="75" cy="46" rx="8" ry="10"/></g>
            """),
        daisy = Drawing("""
            <g fill="#fffaee"><circle cx="50" cy="22" r="15"/><circle cx="76" cy="41" r="15"/>
            <circle cx="66" cy="72" r="15"/><circle cx="34" cy="72" r="15"/>
            <circle cx="24" cy="41" r="15"/></g><circle cx="50" cy="50" r="15" fill="#ffd22e"/>
            """);

    protected override void Furnish()
    {
        var eye = Find("Camera")!.Get<Camera>()!;
        eye.Transform.SetPose(eyeAt, Quaternion.Identity);
        eye.Sharp = new(15, 40);
        var game = Add<MazeGame>(name: "Game");
        game.settings = game.With<MobbiMazeSettings>();
        var (wide, high) = (game.settings.MazeSize.Width, game.settings.MazeSize.Height);

        var root = Add("Board").With<UiRoot>(root =>
            (root.Camera, root.PlaneDistance, root.ReferenceSize, root.Match) = (eye, Distance, new(High * 16 / 9, High), 1));
        var board = root.Rect.Add("Garden", new(wide * Cell, high * Cell));
        // With its pivot in the lower left corner, the board has to move back by half its size to
        // be centred: one of 10 cells is 1500 wide and starts at -750.
        board.Pivot = default;
        board.AnchoredPosition = new Vector2(wide, high) * -Cell / 2;
        game.settings.mazeParent = board;
        // The camera looks straight ahead, so the middle of the canvas lies exactly Distance
        // before it, at (0, 6.1, -1.7).
        Frame(eyeAt + new Vector3(0, 0, Distance), wide, high);

        var templates = Add("Templates").Transform;
        // The pool has to be set before the game starts, since MazeGame fills it in OnStarted.
        game.pool = new(Player(templates, board, eye, game.settings), Home(templates), Path(templates), Wall(templates), board.Transform);
        (game.hedge, game.flowerBed) = (hedge, flowerBed);
        // The weights come to 100, the total with which MazeGame draws: about 18 walls in 100 get
        // a daisy.
        game.theme.FilledPieces = [new(82, none), new(18, daisy)];

        foreach (var (look, x, yaw) in new[] { (Folk.Noor, -9.1f, 160), (Folk.Tom, 9.1f, 200) })
            game.onlookers.Add(Add(Toy.Person(look), new(x, 0, 2.4f), yaw).With<Onlooker>());
        game.confetti = Add(Spray.Confetti, new(0, 2, -3)).Get<ParticleSystem>();
    }

    // Upright, so that its peg or its picture looks at the viewer.
    static Model Hedge(bool peg) => Model.Of((MeshBuilder b) =>
    {
        // The brick is made lying down and tipped by 90 degrees; the turn ends with the using
        // block.
        using (b.At(Vector3.Zero, pitch: -90)) b.Brick(1, 1, .5f, peg);
    });

    /// <summary>
    /// Shapes are drawn on a field of 100 by 100, whatever the size of the picture in pixels.
    /// </summary>
    static Picture Drawing(string shapes) =>
        Picture.Svg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{shapes}</svg>", 128, 128);

    /// <summary>
    /// The lawn reaches .45 beyond the cells on each side and the rim .75, which is why they start
    /// that much below the lowest row.
    /// </summary>
    void Frame(Vector3 middle, int wide, int high)
    {
        Model plate = Model.Of(b => b.Block(new(wide + .9f, high + .9f, .4f), .2f)),
            rim = Model.Of(b => b.Block(new(wide + 1.5f, high + 1.5f, .5f), .3f)),
            leg = Model.Of(b => b.Block(new(.5f, 3, .5f), .12f));
        // Divided by 2f, because whole numbers would lose half a cell when the height is odd.
        Vector3 foot = middle with { Y = middle.Y - high / 2f };
        Add(new Toy { Name = "Frame", Model = rim, Colour = Palette.Carrot, Solids = [] }, foot + new Vector3(0, -.75f, .75f));
        Add(new Toy { Name = "Lawn", Model = plate, Colour = Palette.Straw, Solids = [] }, foot + new Vector3(0, -.45f, .45f));
        foreach (int side in new[] { -1, 1 })
            Add(new Toy { Name = "Leg", Model = leg, Colour = Palette.Cocoa, Solids = [] }, new(side * wide * .36f, -.4f, middle.Z + 1));
    }

    /// <summary>
    /// Makes an inactive template. A collider of 0 means no box at all. The piece component comes
    /// last, so that its set action already finds the rect, the picture and the box in place.
    /// </summary>
    SceneObject Piece<T>(Transform templates, string name, float collider, Picture picture, Action<T>? set = null) where T : MobbiMazePiece,
        new()
    {
        var thing = Add(name, parent: templates);
        thing.IsActive = false;
        // Anchors and pivot lie in the lower left corner, like the board's own pivot. That is also
        // why the box below is centred at half a cell.
        var rect = thing.With<UiRect>(rect =>
            (rect.AnchorLow, rect.AnchorHigh, rect.Pivot, rect.Size) = (default, default, default, new(Cell)));
        rect.Add("Holder", new(Cell)).Add("Look", new(Cell)).With<UiImage>(image => image.Picture = picture);
        if (collider > 0)
            thing.With<BoxCollider>(box => (box.Centre, box.Size) = (new(Cell / 2, Cell / 2, 0), new(collider, collider, Cell)));
        thing.With<T>(set);
        return thing;
    }

    // The toy hangs on the piece's picture, and grows and shrinks with it.
    static SceneObject LookOf(SceneObject piece) => piece.Find("Look")!;

    SceneObject Player(Transform templates, UiRect board, Camera eye, MobbiMazeSettings settings)
    {
        // The box is 120 wide in a cell of 150, which leaves 15 free on each side in a corridor.
        var piece = Piece<MobbiDraggableMazePiece>(templates, "Puppy", .8f * Cell, none, piece =>
        {
            // A mask with only the wall layer's bit set, so the puppy slides along whatever is on
            // that layer and ignores the rest.
            piece.With<SlidingBox>(box => box.Layers = 1u << MobbiDraggableMazePiece.WallLayer);
            piece.With<Body>(body => body.IsFree = false);
            (piece.ParentTransform, piece.MazeCamera, piece.Settings) = (board, eye, settings);
            piece.raycastPoint = piece.Object.Child("Nose", new(Cell / 2, Cell / 2, 0)).Transform;
        });
        var toy = Add(Toy.Animal("dog"), new(0, -66, -70), 180, 92, LookOf(piece).Transform);
        // The piece's own box does the touching; colliders of the toy would get in its way.
        foreach (var solid in toy.GetAll<Collider>()) solid.Remove();
        toy.With<MazeWalker>();
        return piece;
    }

    SceneObject Home(Transform templates)
    {
        // The home shares the walls' layer, or the puppy would not notice it, but is a trigger.
        // Its box is only 10 wide, so the two boxes meet when their middles are about 65 apart,
        // less than half a cell.
        var piece = Piece<MobbiTargetMazePiece>(templates, "Home", 10, none);
        (piece.Layer, piece.Get<BoxCollider>()!.IsTrigger) = (MobbiDraggableMazePiece.WallLayer, true);
        Add(Toy.BeachHut(Palette.Poppy, Palette.Ocean), new(-6, -70, -20), 0, 31, LookOf(piece).Transform);
        return piece;
    }

    SceneObject Path(Transform templates)
    {
        // Without a collider the way stays open. The paw is there from the start but clear, until
        // MazeGame fades it in as a hint.
        var piece = Piece<MobbiPathMazePiece>(templates, "Path", 0, paw);
        LookOf(piece).Get<UiImage>()!.Colour = Tint.Clear;
        return piece;
    }

    SceneObject Wall(Transform templates)
    {
        var piece = Piece<MobbiWallMazePiece>(templates, "Hedge", Cell, none);
        piece.Layer = MobbiDraggableMazePiece.WallLayer;
        // Scaled so that one pitch of the brick grid fills a cell. The renderer stays empty here;
        // MazeGame.Plant gives it model, colour and picture.
        LookOf(piece).Child("Brick", new(0, 0, 0), default, Cell / Grid.Pitch).With<ModelRenderer>();
        return piece;
    }
}
