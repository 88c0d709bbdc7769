using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;
using Mobbi;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test scene with a building area and a base plate four units wide, in a <see cref="FlatTestScene"/>. The top of the plate is at a height
/// of -2 and the floor at -3. Bricks (<see cref="BuildComponentProp"/>) are one unit high and snap within 61 pixels. Figures can stand on
/// them.
/// </summary>
sealed class BuildComponentTestScene
{
    public BuildComponentTestScene(Action<BrickBuildingController>? configure = null)
    {
        TestBlocks.AddFloor();
        Plate = AddPlate(width: 4);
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

    /// <summary>Creates an inactive brick, one or two units wide. Its origin is its bottom centre.</summary>
    /// <param name="outline">Corners of the brick, or null for a rectangle.</param>
    public static BuildComponentProp CreateTemplate(string name, int width = 1, Vector2[]? outline = null)
    {
        var sceneObject = CreateBlock(name, width, outline);
        sceneObject.Add<BrickBuildingProp>();
        return AddPiece<BuildComponentProp>(sceneObject, width, width == 1 ? BaseType.One : BaseType.Two);
    }

    /// <summary>Adds a brick to the building area without attaching it to the building.</summary>
    public BuildComponentProp AddPiece(string name, float x, float y, int width = 1, Vector2[]? outline = null)
    {
        var piece = CreateTemplate(name, width, outline);
        piece.Transform.Position = new(x, y, 0);
        piece.Object.IsActive = true;
        piece.SetData(Building);
        // The brick stays in place until a finger takes it.
        piece.Require<PhysicsBody>().IsDynamic = false;
        return piece;
    }

    /// <summary>Adds a brick and attaches it to the building.</summary>
    public BuildComponentProp AddToBuilding(string name, float x, float y, int width = 1, Vector2[]? outline = null)
    {
        const float OutOfTheWay = 8;
        var piece = AddPiece(name, OutOfTheWay, OutOfTheWay, width, outline);
        Play.Wait(Time.FrameSeconds);
        FindPlacesFor(piece);
        var prop = piece.Require<BrickBuildingProp>();
        prop.Transform.Position = new(x, y, 0);
        prop.AttachToPoint(prop.NearestAttachPoint);
        prop.Drop();
        return piece;
    }

    public BrickBuildingTottle AddFigure(string name, float x, float y = FloorY) =>
        TestFigures.Create<BrickBuildingTottle>(name, x, y, sceneObject =>
        {
            TestBlocks.AddImage(sceneObject, width: 1);
            sceneObject.Add<PhysicsBody>(body => body.IsDynamic = false);
            sceneObject.Add<BuildComponentTottle>(piece => piece.baseTypeID = BaseType.Tottle).SetData(Building);
            var hands = sceneObject.GetAllInChildren<PropHoldPoint>(includeInactive: true);
            var figure = sceneObject.Get<BrickBuildingTottle>()!;
            figure.groundLevel = FloorY;
            figure.propHoldPointVariations.Add(new() { PropTypeId = BrickBuildingPropType.Cake, PropHoldPoints = hands });
        });

    /// <summary>
    /// Drags an object to a position and returns the finger, which still holds it. Grips the object half a unit above its origin.
    /// </summary>
    public TestFinger DragAndHold(Component component, float x, float y, float seconds = .5f)
    {
        var position = component.Transform.Position;
        return Play.Touch(PixelAt(position.X, position.Y + .5f)).MoveTo(PixelAt(x, y + .5f), seconds);
    }

    /// <summary>Drags an object to a position, waits until it snaps, and releases it.</summary>
    public void DragAndRelease(Component component, float x, float y) =>
        DragAndHold(component, x, y).Wait(.3f).Lift().Wait(.1f);

    // Updates the attach points of the building that accept a piece. The building itself does this when a drag begins.
    void FindPlacesFor(BuildComponentProp piece)
    {
        Building.SetComponentAttachPoints(piece);
        foreach (var other in Building.AnchoredBricks) other.UpdateWorldOutline();
    }

    static BasePlate AddPlate(int width)
    {
        var sceneObject = CreateBlock("Plate", width, outline: null);
        sceneObject.Transform.Position = new(0, FloorY, 0);
        var plate = AddPiece<BasePlate>(sceneObject, width, BaseType.None);
        sceneObject.IsActive = true;
        return plate;
    }

    static SceneObject CreateBlock(string name, int width, Vector2[]? outline)
    {
        float half = width / 2f;
        Vector2[] rectangle = [new(-half, 0), new(half, 0), new(half, 1), new(-half, 1)];
        var sceneObject = new SceneObject(name, isActive: false);
        TestBlocks.AddBlock(sceneObject, width);
        sceneObject.Add<Silhouette>(shape => shape.Corners = outline ?? rectangle);
        return sceneObject;
    }

    static T AddPiece<T>(SceneObject sceneObject, int width, BaseType baseType) where T : BuildComponent, new()
    {
        var piece = sceneObject.Add<T>(piece => piece.baseTypeID = baseType);
        AddPlaces(piece, width, BaseType.One, placeWidth: 1);
        AddPlaces(piece, width, BaseType.Two, placeWidth: 2);
        AddPlaces(piece, width, BaseType.Tottle, placeWidth: 1);
        return piece;
    }

    // Adds attach points on top of a piece, one for each column where a base of the given type fits.
    static void AddPlaces(BuildComponent piece, int width, BaseType baseType, int placeWidth)
    {
        int count = Math.Max(width - placeWidth + 1, 0);
        var places = Enumerable.Range(0, count)
            .Select(i => piece.Object.AddChild($"{baseType} place", new(i - (width - placeWidth) / 2f, 1, 0))
                .Add<BuildAttachPoint>(point => point.shouldTriggerSit = baseType == BaseType.Tottle));
        piece.attachPointVariations.Add(new() { BaseTypeID = baseType, BuildAttachPoints = [.. places] });
    }
}
