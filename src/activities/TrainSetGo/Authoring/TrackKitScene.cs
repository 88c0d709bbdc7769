using static Mobbi.TrainSetGo.Authoring.TrackBuilder;

namespace Mobbi.TrainSetGo.Authoring;

/// <summary>
/// Test scene for building tracks. In the background, buttons add track pieces. In front, an engine drives along a railway track, and a tap
/// moves it.
/// </summary>
sealed class TrackKitScene : Scene
{
    // Turning radius of a curved track piece, in units.
    const float Radius = 6.3f;

    static readonly Model tableTop = Model.Create(static mesh => mesh.SetPaint(Palette.Night.Mix(Palette.Leaf, .55f).WithGloss(.1f))
        .AddBoxTop(width: 160, depth: 120, edgeRadius: .1f));

    static readonly Vector3[] nodePositions = [new(-26, .2f, -15), new(-11, .2f, -9), new(6, .2f, -17), new(26, .2f, -11)];

    protected override void Build()
    {
        var camera = Add("Camera", new(0, 52, -62), new(42, 0, 0)).Add<Camera>();
        camera.IsMain = true;
        camera.FocusRange = new(40, 140);
        camera.Add<DebugLineDisplay>();
        Add<LightingZone>().ShadowBounds = new(new(-45, -1, -25), new(45, 9, 35));
        var ride = Add(Toy.TrainEngine(), name: "Engine").Add<TrackTestVehicle>(ride => ride.road = AddRoad());
        var table = new Toy
        {
            Name = "Table", Model = tableTop, Role = RenderRole.Backdrop,
            CollisionShapes = [CollisionShape.Box(new(160, .1f, 120), default)],
        };
        Add(table).Add<MobbiTouchInput>().OnTouch += (pointer, _, _) =>
        {
            if (pointer is not null) ride.MoveTo(pointer.Position);
        };
        AddBuilder();
    }

    RailRoad AddRoad()
    {
        var road = Add("Railroad");
        var line = road.Add<LineRenderer>();
        line.Width = .25f;
        line.Colour = Palette.Ocean;
        var nodeLine = road.Add<BezierNodesToLineRenderer>();
        nodeLine.bezierNodes = Array.ConvertAll(nodePositions, position => AddNode(road, position));
        return road.Add<RailRoad>();
    }

    static Transform AddNode(SceneObject road, Vector3 position)
    {
        var node = road.AddChild("Node", position).Add<BezierNode>(node =>
        {
            node.tangentLeft = node.Object.AddChild("Handle", new(-6, 0, 0)).Transform;
            node.tangentRight = node.Object.AddChild("Handle", new(6, 0, 0)).Transform;
        });
        return node.Transform;
    }

    void AddBuilder()
    {
        var builder = Add<TrackBuilder>(new(-30, 0, -3), name: "Builder");
        var buttons = Add("Buttons").Add<UiRoot>(root => root.ReferenceSize = new(1280, 720)).Rect;
        int buttonCount = 0;
        builder.straightTrackPrefab = AddPiece("Straight", Straight, Rails(StraightTrackOffset));
        builder.curveLeftTrackPrefab = AddPiece("Left", CurveLeft, (Toy.TrackBend(Radius, from: 0, CurveAngle), new(-Radius, 0, 0), 0));
        builder.curveRightTrackPrefab =
            AddPiece("Right", CurveRight, (Toy.TrackBend(Radius, 180 - CurveAngle, to: 180), new(Radius, 0, 0), 0));
        builder.bridgePrefab = AddPiece("Bridge", Bridge, Rails(BridgeForwardOffset),
            (Toy.Pond(width: 12, depth: 15), new(0, -.15f, BridgeForwardOffset / 2), 0));
        builder.tunnelPrefab = AddPiece("Tunnel", Tunnel, Rails(TunnelForwardOffset),
            (Toy.Tunnel(), new(0, 0, 2), 0), (Toy.Tunnel(), new(0, 0, TunnelForwardOffset - 2), 180));
        AddButton("Undo", Palette.Carrot, builder.UndoLast);
        AddButton("Reset", Palette.Poppy, builder.ResetAll);

        static (Toy Toy, Vector3 Position, float Yaw) Rails(float length) => (Toy.Track(length), new(0, 0, length / 2), 0);

        SceneObject AddPiece(string name, int type, params (Toy Toy, Vector3 Position, float Yaw)[] parts)
        {
            AddButton(name, Palette.Ocean, () => builder.BuildTrack(type));
            var piece = Add("Piece");
            piece.IsActive = false;
            foreach (var (toy, position, yaw) in parts) Add(toy, position, yaw, parent: piece.Transform);
            return piece;
        }

        void AddButton(string name, Colour colour, Action action)
        {
            var position = new Vector2((buttonCount - 3) * 176, 14);
            buttonCount++;
            buttons.AddTextButton(name, name, colour, new(168, 70), position, new(.5f, 0)).Clicked += action;
        }
    }
}
