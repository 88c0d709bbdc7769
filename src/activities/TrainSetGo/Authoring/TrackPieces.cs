using static Mobbi.TrainSetGo.Authoring.TrackBuilder;

namespace Mobbi.TrainSetGo.Authoring;

/// <summary>The five pieces of a <see cref="TrackBuilder"/>, put together from the toy box.</summary>
static class TrackPieces
{
    // Of the circle that comes nearest to where the builder lets a curve end.
    const float Radius = 6.3f;

    public static TrackBuilder AddTrackBuilder(this Scene scene, Vector3 at)
    {
        var builder = scene.Add<TrackBuilder>(at, "Builder");
        builder.straightTrackPrefab = Rails("Straight piece", StraightTrackOffset);
        builder.curveLeftTrackPrefab = Curve("Left curve", -Radius, 0);
        builder.curveRightTrackPrefab = Curve("Right curve", Radius, 180 - CurveAngle);

        var bridge = builder.bridgePrefab = Rails("Bridge piece", BridgeForwardOffset);
        Put(bridge, Toy.Pond(12, 15), new(0, -.15f, BridgeForwardOffset / 2));
        for (int i = -2; i <= 2; i++)
            foreach (float x in (float[])[-1.6f, 1.6f])
                Put(bridge, Toy.Fence(Palette.Poppy), new(x, 0, BridgeForwardOffset / 2 + i * Grid.Tile), 90);

        var tunnel = builder.tunnelPrefab = Rails("Tunnel piece", TunnelForwardOffset);
        Put(tunnel, Toy.Tunnel(), new(0, 0, 2));
        Put(tunnel, Toy.Tunnel(), new(0, 0, TunnelForwardOffset - 2), 180);
        Put(tunnel, new() { Name = "Hill", Model = hill }, new(0, 0, TunnelForwardOffset / 2));
        return builder;

        SceneObject Rails(string name, float length) => Put(Template(name), Toy.Track(length), new(0, 0, length / 2));

        SceneObject Curve(string name, float centre, float from) =>
            Put(Template(name), Toy.TrackBend(Radius, from, from + CurveAngle), new(centre, 0, 0));

        SceneObject Template(string name)
        {
            var template = scene.Add(name);
            template.IsActive = false;
            return template;
        }

        SceneObject Put(SceneObject piece, Toy toy, Vector3 place, float yaw = 0)
        {
            scene.Add(toy, place, yaw, parent: piece.Transform);
            return piece;
        }
    }

    static readonly Model hill = Model.Of(b =>
    {
        b.Paint = Palette.Leaf.Shine(.15f);
        b.Cutout(b.Closed(.6f, [.. Angle.Fan(0, 180, 12).Select(way => way * new Vector2(5, 7) - new Vector2(0, .5f))]),
            TunnelForwardOffset - 5, .5f);
    });
}
