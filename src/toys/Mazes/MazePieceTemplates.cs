using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Creates the prefabs of the maze pieces: inactive objects that the board clones for each piece.</summary>
sealed class MazePieceTemplates(Scene scene, MazeStyle style)
{
    const float Cell = MazeScene.Cell;

    /// <summary>
    /// Depth of the colliders, and distance of their centres behind the images, in canvas units. Colliders at the depth of the images would
    /// block touches on images that are drawn over them, and flat ones would miss each other.
    /// </summary>
    const float ColliderDepth = 10;

    /// <summary>Centre of a maze piece's collider, relative to the piece's origin in the lower left corner.</summary>
    static readonly Vector3 middle = new(Cell / 2, Cell / 2, ColliderDepth);

    /// <summary>
    /// Prefab of a maze piece. The holder is the parent of the piece's image, and can show a second image behind it, such as a shadow.
    /// </summary>
    readonly record struct PieceTemplate<T>(T Piece, UiRect Holder, UiImage Image) where T : MobbiMazePiece
    {
        /// <summary>Adds a second image, such as a shadow, behind the image of the maze piece.</summary>
        /// <param name="size">Width and height of the second image, in cells.</param>
        public void AddLowerImage(float size)
        {
            Holder.Size = new(size * Cell);
            Holder.Add<UiImage>().ReceivesTouches = false;
        }
    }

    public SceneObject AddPath() => Add<MobbiPathMazePiece>(imageSize: 1, touchSize: 1).Piece.Object;

    public SceneObject AddWall()
    {
        var template = Add<MazeWall>(imageSize: 1.3f, touchSize: 1, colliderWidth: Cell);
        template.AddLowerImage(size: 1.5f);
        template.Holder.Add<MazeObstacleView>().shadowTexture = style.Shadow;
        template.Piece.Object.Layer = MazeWalls.Layer;
        return template.Piece.Object;
    }

    public SceneObject AddGoal()
    {
        // The collider is small, so that the vehicle stops at the centre of the goal and not at its edge.
        var template = Add<MobbiTargetMazePiece>(imageSize: 2.5f, touchSize: 1.4f + style.GoalHeight, colliderWidth: 10);
        template.Image.Rect.AnchoredPosition = new(0, style.GoalHeight * Cell);
        template.Holder.Add<MazeGoal>();
        var goal = template.Piece.Object;
        goal.Require<BoxCollider>().IsTrigger = true;
        goal.Layer = MazeWalls.Layer;
        return goal;
    }

    public SceneObject AddVehicle(MazeBoardView board, Camera camera)
    {
        var template = Add<MobbiDraggableMazePiece>(imageSize: 2.6f, touchSize: 1.6f, colliderWidth: .8f * Cell);
        template.Image.IsLoosePiece = true;
        var vehicle = template.Piece;
        vehicle.Add<SlidingBox>().Layers = 1u << MazeWalls.Layer;
        vehicle.Add<PhysicsBody>().IsDynamic = false;
        ConnectToBoard(vehicle, board, camera);
        template.Holder.Add<MazePlayerView>();
        template.AddLowerImage(size: 5.6f);
        var view = template.Holder.Add<MazeVehicleView>();
        view.vehicles = style.Vehicles;
        view.undersideSprites = style.UnderVehicle;
        return vehicle.Object;
    }

    static void ConnectToBoard(MobbiDraggableMazePiece vehicle, MazeBoardView board, Camera camera)
    {
        vehicle.ParentTransform = board.mazeParent;
        vehicle.MazeCamera = camera;
        vehicle.Settings = board;
        vehicle.raycastPoint = vehicle.Object.AddChild("Middle", middle).Transform;
    }

    /// <summary>Creates the prefab of a maze piece, with an image and an optional collider.</summary>
    /// <param name="imageSize">Width and height of the image, in cells.</param>
    /// <param name="touchSize">Width and height of the touch area, in cells.</param>
    /// <param name="colliderWidth">Width and height of the collider in canvas units, or null for no collider.</param>
    PieceTemplate<T> Add<T>(float imageSize, float touchSize, float? colliderWidth = null) where T : MobbiMazePiece, new()
    {
        var piece = scene.Add(typeof(T).Name);
        piece.IsActive = false;
        var rect = piece.Add<UiRect>();
        rect.Pivot = default;
        rect.AnchorMax = default;
        rect.AnchorMin = default;
        rect.Size = new(Cell);
        var holder = rect.AddChild("Holder", new(Cell));
        var image = holder.AddChild("Look", new(imageSize * Cell)).Add<UiImage>();
        image.PreservesAspect = true;
        image.TouchMargin = (touchSize - imageSize) / 2 * Cell;
        if (colliderWidth is { } width)
        {
            var box = piece.Add<BoxCollider>();
            box.Centre = middle;
            box.Size = new(width, width, ColliderDepth);
        }
        return new(piece.Add<T>(), holder, image);
    }
}
