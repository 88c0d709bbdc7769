using static Mobbi.TrainSetGo.Authoring.TrackBuilder;

namespace Mobbi.TrainSetGo.Authoring;

/// <summary>
/// Test scene for track building. Buttons add track pieces in the background, while an engine drives along a railway track in front and
/// jumps along the track to where the player taps.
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
        AddCamera();
        Add<LightingZone>().ShadowBounds = new(new(-45, -1, -25), new(45, 9, 35));
        var ride = Add(Toy.TrainEngine(), name: "Engine").Add<TrackTestVehicle>(vehicle => vehicle.road = AddRoad());
        AddTable(ride);
        AddBuilder();
    }

    void AddCamera()
    {
        var camera = Add("Camera", new(0, 52, -62), new(42, 0, 0)).Add<Camera>();
        camera.IsMain = true;
        camera.FocusRange = new(40, 140);
        camera.Add<DebugLineDisplay>();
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

    /// <summary>Adds a table. A touch moves the vehicle to the nearest point on the track.</summary>
    void AddTable(TrackTestVehicle ride)
    {
        var table = new Toy
        {
            Name = "Table", Model = tableTop, Role = RenderRole.Backdrop,
            CollisionShapes = [CollisionShape.Box(new(160, .1f, 120), default)],
        };
        Add(table).Add<MobbiTouchInput>().OnTouch += (pointer, _, _) =>
        {
            if (pointer is not null) ride.MoveTo(pointer.Position);
        };
    }

    void AddBuilder()
    {
        var builder = Add<TrackBuilder>(new(-30, 0, -3), name: "Builder");
        var buttons = Add("Buttons").Add<UiRoot>(root => root.ReferenceSize = new(1280, 720)).Rect;
        builder.straightTrackPrefab = AddPiece("Straight", Straight, CreateRails(StraightTrackOffset));
        builder.curveLeftTrackPrefab = AddPiece("Left", CurveLeft,
            new TrackPart(Toy.TrackBend(Radius, from: 0, CurveAngle), new(-Radius, 0, 0)));
        builder.curveRightTrackPrefab = AddPiece("Right", CurveRight,
            new TrackPart(Toy.TrackBend(Radius, 180 - CurveAngle, to: 180), new(Radius, 0, 0)));
        builder.bridgePrefab = AddPiece("Bridge", Bridge, CreateRails(BridgeForwardOffset),
            new TrackPart(Toy.Pond(width: 12, depth: 15), new(0, -.15f, BridgeForwardOffset / 2)));
        builder.tunnelPrefab = AddPiece("Tunnel", Tunnel, CreateRails(TunnelForwardOffset), new TrackPart(Toy.Tunnel(), new(0, 0, 2)),
            new TrackPart(Toy.Tunnel(), new(0, 0, TunnelForwardOffset - 2), Yaw: 180));
        AddButton("Undo", Palette.Carrot, column: 5, builder.UndoLast);
        AddButton("Reset", Palette.Poppy, column: 6, builder.ResetAll);

        static TrackPart CreateRails(float length) => new(Toy.Track(length), new(0, 0, length / 2));

        SceneObject AddPiece(string name, int trackType, params TrackPart[] parts)
        {
            AddButton(name, Palette.Ocean, column: trackType, () => builder.BuildTrack(trackType));
            var piece = Add("Piece");
            piece.IsActive = false;
            foreach (var (toy, position, yaw) in parts) Add(toy, position, yaw, parent: piece.Transform);
            return piece;
        }

        void AddButton(string name, Colour colour, int column, Action action)
        {
            const int MiddleColumn = 3;
            const float ColumnWidth = 176;
            var position = new Vector2((column - MiddleColumn) * ColumnWidth, 14);
            buttons.AddTextButton(name, name, colour, new(168, 70), position, new(.5f, 0)).Clicked += action;
        }
    }

    // Model of a part of a track piece, with its placement relative to the start of the piece.
    readonly record struct TrackPart(Toy Toy, Vector3 Position, float Yaw = 0);
}
