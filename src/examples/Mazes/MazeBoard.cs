using Mobbi.Mazes;

namespace Toybox.Examples;

/// <summary>Example scene with a maze game. The player drags a puppy home, or taps where it should run.</summary>
sealed class MazeBoard : SubScene
{
    // Width of a maze cell, in canvas units. It corresponds to one world unit, because maze pieces detect walls in world units.
    const float Cell = 150;

    // Depth of the colliders, and distance of their centres behind the images, in canvas units. Colliders at the depth of the images would
    // block touches on images that are drawn over them, and flat ones would miss each other.
    const float ColliderDepth = 10;

    // Height of the camera's view at the distance of the maze, in units.
    const float ViewHeight = 10.5f;

    // Distance between the camera and the maze, in units.
    const float Distance = 18.3f;

    // Centre of a maze piece's collider, relative to the piece's origin in the lower left corner.
    static readonly Vector3 colliderCentre = new(Cell / 2, Cell / 2, ColliderDepth);

    static readonly Vector3 cameraPosition = new(0, 6.1f, -20);

    UiRect board = null!;
    MobbiMazeSettings settings = null!;

    protected override void Build()
    {
        LookFrom(cameraPosition, cameraPosition + Distance * Vector3.UnitZ);
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        var game = AddController<MazeGame>();
        settings = game.Add<MobbiMazeSettings>();
        game.settings = settings;
        board = AddBoard(settings.mazeSize);
        settings.mazeParent = board;
        game.pool = new(AddPuppy(), AddHome(), AddPath(), AddHedge(), board.Transform);
        game.theme.FilledPieces = [new(82, MazeArt.Empty), new(18, MazeArt.Daisy)];
        game.onlookers =
        [
            Add(Toy.Person(Characters.Noor), new(-9.1f, 0, 2.4f), yaw: 160),
            Add(Toy.Person(Characters.Tom), new(9.1f, 0, 2.4f), yaw: 200),
        ];
        foreach (var onlooker in game.onlookers) onlooker.AddTapResponse(sound: "KidVO_Laugh");
        game.confetti = Add(ParticleEffect.Confetti, new(0, 2, -3)).Require<ParticleSystem>();
    }

    UiRect AddBoard(MazeDimension size)
    {
        var canvas = AddCanvas("Board", Cell * ViewHeight * new Vector2(16 / 9f, 1), Distance);
        canvas.HeightMatchWeight = 1;
        var garden = canvas.Rect.AddChild("Garden", Cell * new Vector2(size.Width, size.Height));
        garden.Pivot = default;
        garden.AnchoredPosition = garden.Size / -2;

        var foot = cameraPosition + new Vector3(0, -size.Height / 2f, Distance);
        AddLayer("Frame", Palette.Carrot, margin: .75f, thickness: .5f);
        AddLayer("Lawn", Palette.Straw, margin: .45f, thickness: .4f);
        foreach (float side in (float[])[-.36f, .36f])
            AddPart("Leg", new(.5f, 3, .5f), Palette.Cocoa, new(side * size.Width, -.4f, foot.Z + 1));
        return garden;

        // Adds a background layer of the maze. Layers with a wider margin are farther back.
        void AddLayer(string name, Colour colour, float margin, float thickness)
        {
            Vector3 layerSize = new(size.Width + 2 * margin, size.Height + 2 * margin, thickness);
            AddPart(name, layerSize, colour, foot + new Vector3(0, -margin, margin));
        }
    }

    void AddPart(string name, Vector3 size, Colour colour, Vector3 position)
    {
        var model = Model.Create(mesh => mesh.AddStandingBox(size, edgeRadius: .12f));
        Add(new Toy { Name = name, Model = model, Colour = colour, CollisionShapes = [] }, position);
    }

    SceneObject AddPuppy()
    {
        var piece = AddPiece<MobbiDraggableMazePiece>("Puppy", MazeArt.Empty, colliderWidth: .8f * Cell);
        piece.Add<SlidingBox>().Layers = 1u << MazeWalls.Layer;
        piece.Add<PhysicsBody>().IsDynamic = false;
        piece.ParentTransform = board;
        piece.MazeCamera = OwnCamera;
        piece.Settings = settings;
        piece.raycastPoint = piece.Object.AddChild("Nose", colliderCentre).Transform;
        var toy = Add(Toy.Animal("dog"), new(0, -66, -70), FacingCamera, scale: 92, GetVisual(piece).Transform);
        // Only the maze piece itself receives touches, so the colliders of the model are removed.
        foreach (var collider in toy.GetAll<Collider>()) collider.Remove();
        toy.Add<MazeWalker>();
        return piece.Object;
    }

    SceneObject AddHome()
    {
        // The collider is small, so that the puppy stops at the centre of the cell.
        var piece = AddPiece<MobbiTargetMazePiece>("Home", MazeArt.Empty, colliderWidth: 10);
        piece.Object.Layer = MazeWalls.Layer;
        piece.Require<BoxCollider>().IsTrigger = true;
        Add(Toy.BeachHut(Palette.Poppy, Palette.Ocean), new(-6, -70, -20), yaw: 0, scale: 31, GetVisual(piece).Transform);
        return piece.Object;
    }

    SceneObject AddPath()
    {
        var piece = AddPiece<MobbiPathMazePiece>("Path", MazeArt.Paw);
        GetVisual(piece).Require<UiImage>().Colour = RgbaColour.Clear;
        return piece.Object;
    }

    SceneObject AddHedge()
    {
        var piece = AddPiece<MobbiWallMazePiece>("Hedge", MazeArt.Empty, colliderWidth: Cell);
        piece.Object.Layer = MazeWalls.Layer;
        GetVisual(piece).AddChild("Brick", scale: Cell / Grid.PegSpacing).Add<ModelRenderer>();
        return piece.Object;
    }

    // Returns the object with the image of a maze piece. The children of this object are scaled together with the image.
    static SceneObject GetVisual(MobbiMazePiece piece) => piece.Object.Require("Look");

    /// <summary>Adds a maze piece to the object pool, as the prefab for all pieces of its type.</summary>
    /// <param name="colliderWidth">Width of the piece's collider, in canvas units, or null for no collider.</param>
    T AddPiece<T>(string name, Texture texture, float? colliderWidth = null) where T : MobbiMazePiece, new()
    {
        var sceneObject = MakeTemplate(name);
        var rect = sceneObject.Add<UiRect>();
        rect.Pivot = default;
        rect.AnchorMax = default;
        rect.AnchorMin = default;
        rect.Size = new(Cell);
        rect.AddChild("Holder", new(Cell)).AddImage("Look", texture, new(Cell));
        if (colliderWidth is { } width)
        {
            var box = sceneObject.Add<BoxCollider>();
            box.Centre = colliderCentre;
            box.Size = new(width, width, ColliderDepth);
        }
        return sceneObject.Add<T>();
    }
}
