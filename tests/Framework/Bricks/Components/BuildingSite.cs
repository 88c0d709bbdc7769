using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// A plate four units wide with its top at -2, on a floor at -3, before the camera of <see cref="FlatTestScene"/>. Pieces are a unit high;
/// figures
/// sit on them, too. Things snap within 61 pixels.
/// </summary>
sealed class BuildingSite
{
    public BuildingSite(Action<BrickBuildingController>? configure = null)
    {
        var floor = new SceneObject("Floor");
        floor.Transform.Position = new(0, -3.5f, 0);
        floor.Add<BoxCollider>(box => box.Size = new(40, 1, 4));
        Plate = CreatePiece<BasePlate>("Plate", 0, -3, 4);
        Building = new SceneObject("Building").Add<BrickBuildingController>(building =>
        {
            building.basePlates = [Plate];
            configure?.Invoke(building);
        });
        Play.Wait(2 * Time.FrameSeconds);
    }

    public PlaySession Play { get; } = PlaySession.Open<FlatTestScene>();

    public BrickBuildingController Building { get; }

    public BasePlate Plate { get; }

    public string AnchoredNames => Names(Building.AnchoredBricks);

    public string LooseNames => Names(Building.LooseBricks);

    public static string Names(IEnumerable<BuildComponent> pieces) => string.Join(" ", pieces.Select(piece => piece.Name));

    /// <summary>One or two units wide, or four for plates. Its lower middle comes to the place.</summary>
    public static T CreatePiece<T>(string name, float x, float y, int width = 1, bool isAsleep = false, Vector2[]? outline = null)
        where T : BuildComponent, new()
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.Position = new(x, y, 0);
        sceneObject.Add<BoxCollider>(box => (box.Centre, box.Size) = (new(0, .5f, 0), new(width - .04f, .96f, .9f)));
        sceneObject.Add<SpriteRenderer>(look => (look.Size, look.Pivot) = (new(width, 1), new(.5f, 0)));
        float half = width / 2f;
        sceneObject.Add<Silhouette>(shape => shape.Corners = outline ?? [new(-half, 0), new(half, 0), new(half, 1), new(-half, 1)]);
        if (typeof(T) != typeof(BasePlate)) sceneObject.Add<BrickBuildingProp>();
        var piece = sceneObject.Add<T>(piece =>
            piece.baseTypeID = width switch { 1 => BaseType.One, 2 => BaseType.Two, _ => BaseType.None });
        foreach (var (kind, baseWidth) in new[] { (BaseType.One, 1), (BaseType.Two, 2), (BaseType.Tottle, 1) })
            piece.attachPointVariations.Add(new()
            {
                BaseTypeID = kind, BuildAttachPoints = [.. Enumerable.Range(0, Math.Max(width - baseWidth + 1, 0)).Select(i =>
                    sceneObject.AddChild($"{kind} place", new(i - (width - baseWidth) / 2f, 1, 0))
                        .Add<BuildAttachPoint>(point => point.shouldTriggerSit = kind == BaseType.Tottle))],
            });
        sceneObject.IsActive = !isAsleep;
        return piece;
    }

    /// <summary>A new piece that the building area knows.</summary>
    public BuildComponentProp AddPiece(string name, float x, float y, int width = 1, Vector2[]? outline = null)
    {
        var piece = CreatePiece<BuildComponentProp>(name, x, y, width, outline: outline);
        piece.SetData(Building);
        // It stays where it is until somebody takes it.
        piece.Object.Get<PhysicsBody>()!.IsDynamic = false;
        return piece;
    }

    /// <summary>A piece that is part of the building.</summary>
    public BuildComponentProp AddToBuilding(string name, float x, float y, int width = 1, Vector2[]? outline = null)
    {
        var piece = AddPiece(name, 8, 8, width, outline);
        Play.Wait(Time.FrameSeconds);
        Building.SetComponentAttachPoints(piece);
        foreach (var other in Building.AnchoredBricks) other.UpdateWorldOutline();
        var prop = piece.Object.Get<BrickBuildingProp>()!;
        prop.Transform.Position = new(x, y, 0);
        prop.AttachToPoint(prop.NearestAttachPoint);
        prop.Drop();
        return piece;
    }

    public BrickBuildingTottle AddFigure(string name, float x, float y = -3)
    {
        var figure = TestFigures.Create<BrickBuildingTottle>(name, x, y, sceneObject =>
        {
            sceneObject.Add<SpriteRenderer>(look => (look.Size, look.Pivot) = (new(1), new(.5f, 0)));
            sceneObject.Add<PhysicsBody>(body => body.IsDynamic = false);
            sceneObject.Add<BuildComponentTottle>(piece => piece.baseTypeID = BaseType.Tottle).SetData(Building);
            var hands = sceneObject.GetAllInChildren<PropHoldPoint>(inactive: true);
            sceneObject.Get<BrickBuildingTottle>()!.groundLevel = -3;
            sceneObject.Get<BrickBuildingTottle>()!.propHoldPointVariations.Add(
                new() { PropTypeId = BrickBuildingPropType.Cake, PropHoldPoints = hands });
        });
        return figure;
    }

    /// <summary>Takes a thing by its middle, so that its lower middle comes to a place.</summary>
    public int Carry(Component component, float x, float y, float seconds = .5f)
    {
        int pointerId = Play.Press(PixelAt(component.Transform.Position.X, component.Transform.Position.Y + .5f));
        Play.Move(pointerId, PixelAt(x, y + .5f), seconds);
        return pointerId;
    }

    /// <summary>Carries it there, waits until it has clicked in, and lets go.</summary>
    public void Put(Component component, float x, float y)
    {
        int pointerId = Carry(component, x, y);
        Play.Wait(.3f).Release(pointerId).Wait(.1f);
    }
}
