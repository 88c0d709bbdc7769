using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test scene with a brick building on a base four units wide, in a <see cref="FlatTestScene"/>. The top of the base is at a height of -2
/// and the floor at -3. Bricks are one unit high and snap within 72 pixels.
/// </summary>
sealed class BrickTestScene
{
    public BrickTestScene(Action<BrickBuilding>? configure = null)
    {
        TestBlocks.AddFloor();
        Base = AddBrick("Base", 0, FloorY, width: 4, configure: brick => brick.Interactable = false);
        Building = new SceneObject(name: "Building").Add<BrickBuilding>(building =>
        {
            building.AnchoredKiroBricks.Add(Base);
            building.InvitationToPlayComplete = true;
            configure?.Invoke(building);
        });
        Play.Wait(2 * Time.FrameSeconds);
    }

    public PlaySession Play { get; } = PlaySession.Open<FlatTestScene>();

    public BrickBuilding Building { get; }

    public KiroBrick Base { get; }

    public IEnumerable<string> AnchoredNames => Building.AnchoredKiroBricks.Select(brick => brick.Name);

    public IEnumerable<string> LooseNames => Building.LooseBricks.Select(brick => brick.Name);

    /// <summary>Adds a loose brick. Its position is its bottom centre.</summary>
    public static T AddBrick<T>(string name, float x, float y, int width = 1, Transform? parent = null, Action<T>? configure = null)
        where T : KiroBrick, new()
    {
        var sceneObject = new SceneObject(name, parent, isActive: false);
        sceneObject.Transform.Position = new(x, y, 0);
        TestBlocks.AddBlock(sceneObject, width);
        sceneObject.Add<PhysicsBody>(static body =>
        {
            body.IsDynamic = false;
            body.FrozenAxes = Axes.OutOfPlane | Axes.RotateZ;
        });
        var brick = sceneObject.Add<T>();
        brick.polygonCollider2d = AddOutline(sceneObject, width);
        brick.floorLevel = FloorY;
        brick.pegs = AddRow("Peg", y: 1);
        brick.holes = AddRow("Hole", y: 0);
        configure?.Invoke(brick);
        sceneObject.IsActive = true;
        return brick;

        Transform[] AddRow(string childName, float y) =>
            [.. Enumerable.Range(0, width).Select(i => sceneObject.AddChild(childName, new(i - (width - 1) / 2f, y, 0)).Transform)];
    }

    public static KiroBrick AddBrick(string name, float x, float y, int width = 1, Action<KiroBrick>? configure = null) =>
        AddBrick<KiroBrick>(name, x, y, width, configure: configure);

    public static Silhouette AddOutline(SceneObject sceneObject, float width)
    {
        const float Margin = .03f;
        const float Top = 1 - Margin;
        float right = width / 2 - Margin;
        return sceneObject.Add<Silhouette>(shape =>
            shape.Corners = [new(-right, Margin), new(right, Margin), new(right, Top), new(-right, Top)]);
    }

    /// <summary>Adds a brick and anchors it to the building.</summary>
    public KiroBrick AddToBuilding(string name, float x, float y, int width = 1)
    {
        var brick = AddBrick(name, x, y, width);
        // The brick must have started before it can be anchored.
        Play.Wait(Time.FrameSeconds);
        brick.BrickInvitationLocked(brick);
        return brick;
    }

    /// <summary>Drags a brick to a position without releasing it, and returns the finger.</summary>
    public TestFinger DragAndHold(KiroBrick brick, float x, float y, float seconds = .5f)
    {
        var finger = Play.Touch(brick.Name);
        Vector2 grip = finger.Position - PixelAt(brick.Transform.Position.X, brick.Transform.Position.Y);
        return finger.MoveTo(PixelAt(x, y) + grip, seconds);
    }
}
