using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;
using Mobbi;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test scene with a building area and a base plate four units wide, in a <see cref="FlatTestScene"/>. The top of the plate is at a height
/// of -2 and the floor at -3. Bricks (<see cref="BuildComponentProp"/>) are one unit high, snap within 61 pixels and carry figures.
/// </summary>
sealed class BuildComponentTestScene
{
    public BuildComponentTestScene(Action<BrickBuildingController>? configure = null)
    {
        AddFloor();
        Plate = CreatePiece<BasePlate>("Plate", 0, FloorY, width: 4, isLoose: false);
        Building = new SceneObject(name: "Building").Add<BrickBuildingController>(building =>
        {
            building.basePlates = [Plate];
            configure?.Invoke(building);
        });
        Play.Wait(2 * Time.FrameSeconds);
    }

    public PlaySession Play { get; } = PlaySession.Open<FlatTestScene>();

    public BrickBuildingController Building { get; }

    public BasePlate Plate { get; }

    public string AnchoredNames => JoinNames(Building.AnchoredBricks);

    public string LooseNames => JoinNames(Building.LooseBricks);

    public static string JoinNames(IEnumerable<BuildComponent> pieces) => string.Join(" ", pieces.Select(component => component.Name));

    /// <summary>
    /// Creates a brick one or two units wide, or a base plate four units wide. Its position is the middle of its lower edge.
    /// </summary>
    /// <param name="isLoose">Whether the player can pick up the piece. False for base plates.</param>
    public static T CreatePiece<T>(string name, float x, float y, int width = 1, bool isAsleep = false, bool isLoose = true,
        Vector2[]? outline = null) where T : BuildComponent, new()
    {
        var baseType = width switch { 1 => BaseType.One, 2 => BaseType.Two, _ => BaseType.None };
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.Position = new(x, y, 0);
        AddBody(sceneObject, width);
        AddSilhouette(sceneObject, width, outline);
        if (isLoose) sceneObject.Add<BrickBuildingProp>();
        var piece = sceneObject.Add<T>(piece => piece.baseTypeID = baseType);
        AddPlaces(BaseType.One, 1);
        AddPlaces(BaseType.Two, 2);
        AddPlaces(BaseType.Tottle, 1);
        sceneObject.IsActive = !isAsleep;
        return piece;

        // Adds attach points on top of a brick, one for each column where a base of the given width fits.
        void AddPlaces(BaseType baseType, int baseWidth)
        {
            int count = Math.Max(width - baseWidth + 1, 0);
            var places = Enumerable.Range(0, count)
                .Select(i => sceneObject.AddChild($"{baseType} place", new(i - (width - baseWidth) / 2f, 1, 0))
                    .Add<BuildAttachPoint>(point => point.shouldTriggerSit = baseType == BaseType.Tottle));
            piece.attachPointVariations.Add(new() { BaseTypeID = baseType, BuildAttachPoints = [.. places] });
        }
    }

    /// <summary>Adds a brick to the building area without attaching it to the building.</summary>
    public BuildComponentProp AddPiece(string name, float x, float y, int width = 1, Vector2[]? outline = null)
    {
        var piece = CreatePiece<BuildComponentProp>(name, x, y, width, outline: outline);
        piece.SetData(Building);
        // The brick stays in place until a finger takes it.
        piece.Object.Get<PhysicsBody>()!.IsDynamic = false;
        return piece;
    }

    /// <summary>Adds a brick and attaches it to the building.</summary>
    public BuildComponentProp AddToBuilding(string name, float x, float y, int width = 1, Vector2[]? outline = null)
    {
        const float OutOfTheWay = 8;
        var piece = AddPiece(name, OutOfTheWay, OutOfTheWay, width, outline);
        Play.Wait(Time.FrameSeconds);
        Building.SetComponentAttachPoints(piece);
        foreach (var other in Building.AnchoredBricks) other.UpdateWorldOutline();
        var prop = piece.Object.Get<BrickBuildingProp>()!;
        prop.Transform.Position = new(x, y, 0);
        prop.AttachToPoint(prop.NearestAttachPoint);
        prop.Drop();
        return piece;
    }

    public BrickBuildingTottle AddFigure(string name, float x, float y = FloorY) =>
        TestFigures.Create<BrickBuildingTottle>(name, x, y, sceneObject =>
        {
            AddSprite(sceneObject, width: 1);
            sceneObject.Add<PhysicsBody>(body => body.IsDynamic = false);
            sceneObject.Add<BuildComponentTottle>(piece => piece.baseTypeID = BaseType.Tottle).SetData(Building);
            var hands = sceneObject.GetAllInChildren<PropHoldPoint>(includeInactive: true);
            var figure = sceneObject.Get<BrickBuildingTottle>()!;
            figure.groundLevel = FloorY;
            figure.propHoldPointVariations.Add(new() { PropTypeId = BrickBuildingPropType.Cake, PropHoldPoints = hands });
        });

    /// <summary>
    /// Drags an object to a position and returns the finger, which still holds it. The finger touches the object half a unit above its
    /// origin.
    /// </summary>
    public TestFinger DragAndHold(Component component, float x, float y, float seconds = .5f)
    {
        var position = component.Transform.Position;
        return Play.Touch(PixelAt(position.X, position.Y + .5f)).MoveTo(PixelAt(x, y + .5f), seconds);
    }

    /// <summary>Drags an object to a position, waits until it snaps, and releases it.</summary>
    public void DragAndRelease(Component component, float x, float y) =>
        DragAndHold(component, x, y).Wait(.3f).Lift().Wait(.1f);

    static void AddFloor()
    {
        var floor = new SceneObject(name: "Floor");
        floor.Transform.Position = new(0, FloorY - .5f, 0);
        floor.Add<BoxCollider>(box => box.Size = new(40, 1, 4));
    }

    static void AddBody(SceneObject piece, int width)
    {
        piece.Add<BoxCollider>(box =>
        {
            box.Centre = new(0, .5f, 0);
            box.Size = new(width - .04f, .96f, .9f);
        });
        AddSprite(piece, width);
    }

    static void AddSprite(SceneObject owner, int width) => owner.Add<SpriteRenderer>(renderer =>
    {
        renderer.Size = new(width, 1);
        renderer.Pivot = new(.5f, 0);
    });

    static void AddSilhouette(SceneObject piece, int width, Vector2[]? outline)
    {
        float half = width / 2f;
        Vector2[] rectangle = [new(-half, 0), new(half, 0), new(half, 1), new(-half, 1)];
        piece.Add<Silhouette>(shape => shape.Corners = outline ?? rectangle);
    }
}
