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
        builder.straightTrackPrefab = Piece((Toy.Track(StraightTrackOffset), new(0, 0, StraightTrackOffset / 2), 0));
        builder.curveLeftTrackPrefab = Piece((Toy.TrackBend(Radius, 0, CurveAngle), new(-Radius, 0, 0), 0));
        builder.curveRightTrackPrefab = Piece((Toy.TrackBend(Radius, 180 - CurveAngle, 180), new(Radius, 0, 0), 0));
        builder.bridgePrefab = Piece((Toy.Track(BridgeForwardOffset), new(0, 0, BridgeForwardOffset / 2), 0),
            (Toy.Pond(12, 15), new(0, -.15f, BridgeForwardOffset / 2), 0));
        builder.tunnelPrefab = Piece((Toy.Track(TunnelForwardOffset), new(0, 0, TunnelForwardOffset / 2), 0),
            (Toy.Tunnel(), new(0, 0, 2), 0), (Toy.Tunnel(), new(0, 0, TunnelForwardOffset - 2), 180));
        return builder;

        SceneObject Piece(params (Toy Toy, Vector3 At, float Yaw)[] parts)
        {
            var piece = scene.Add("Piece");
            piece.IsActive = false;
            foreach (var (toy, place, yaw) in parts) scene.Add(toy, place, yaw, parent: piece.Transform);
            return piece;
        }
    }
}
