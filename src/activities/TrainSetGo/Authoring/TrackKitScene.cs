using static Mobbi.TrainSetGo.Authoring.TrackBuilder;

namespace Mobbi.TrainSetGo.Authoring;

/// <summary>
/// A table to try tracks on: buttons lay pieces at the back, and in front an engine rides a railroad, from wherever one taps.
/// </summary>
sealed class TrackKitScene : Scene
{
    static readonly (string Name, int Type)[] pieces =
        [("Straight", Straight), ("Left", CurveLeft), ("Right", CurveRight), ("Bridge", Bridge), ("Tunnel", Tunnel)];

    static readonly Vector3[] nodes = [new(-26, .2f, -15), new(-11, .2f, -9), new(6, .2f, -17), new(26, .2f, -11)];

    protected override void Build()
    {
        var camera = Add("Camera", new(0, 52, -62), new(42, 0, 0)).With<Camera>();
        camera.IsMain = true;
        camera.Sharp = new(40, 140);
        camera.With<Guides>();
        Add<Stage>().Shaded = new(new(-45, -1, -25), new(45, 9, 35));
        var table = Add(new Toy { Name = "Table", Model = top, Role = Role.Backdrop, Solids = [Solid.Box(new(160, .1f, 120), default)] });
        var ride = Add(Toy.TrainEngine(), name: "Engine").With<TestRide>(ride => ride.road = AddRoad());
        table.With<MobbiTouchInput>().OnTouch += (finger, _, _) =>
        {
            if (finger is not null) ride.SendTo(finger.Position);
        };
        AddButtons(this.AddTrackBuilder(new(-30, 0, -3)));
    }

    RailRoad AddRoad()
    {
        var road = Add("Railroad");
        var places = Array.ConvertAll(nodes, at => road.Child("Node", at).With<BezierNode>(node =>
        {
            node.tangentLeft = Handle(node, -6);
            node.tangentRight = Handle(node, 6);
        }).Transform);
        var line = road.With<LineRenderer>();
        line.Width = .25f;
        line.Colour = Palette.Ocean;
        road.With<BezierNodesToLineRenderer>(line => line.bezierNodes = places);
        return road.With<RailRoad>();

        static Transform Handle(BezierNode node, float x) => node.Object.Child("Handle", new(x, 0, 0)).Transform;
    }

    void AddButtons(TrackBuilder builder)
    {
        var row = Add("Buttons").With<UiRoot>(root => root.ReferenceSize = new(1280, 720)).Rect;
        int count = 0;
        foreach (var (name, type) in pieces) Button(name, Palette.Ocean, () => builder.BuildTrack(type));
        Button("Undo", Palette.Carrot, builder.UndoLast);
        Button("Reset", Palette.Poppy, builder.ResetAll);

        void Button(string name, Colour colour, Action act) =>
            row.AddTextButton(name, name, colour, new(168, 70), new((count++ - 3) * 176, 14), new(.5f, 0)).Clicked += act;
    }

    static readonly Model top = Model.Of(b => b.In(Palette.Night.Mix(Palette.Leaf, .55f).Shine(.1f)).Lid(160, 120, .1f));
}
