namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Lays a track piece by piece, each at the end of the one before. Pieces begin at their own place and lead along +z.</summary>
public class TrackBuilder : Component
{
    public const int Straight = 0;
    public const int CurveLeft = 1;
    public const int CurveRight = 2;
    public const int Bridge = 3;
    public const int Tunnel = 4;

    public const float CurveAngle = 30;
    public const float StraightTrackOffset = 3.2f;
    public const float CurveTrackForwardOffset = 3.2f;
    public const float CurveTrackRightOffset = .8f;
    public const float BridgeForwardOffset = 25.6f;
    public const float TunnelForwardOffset = 18;

    /// <summary>What has been laid, and where the builder stood before.</summary>
    readonly Stack<(SceneObject Piece, Vector3 Position, Vector3 Rotation)> trackPiecesList = [];

    public SceneObject? straightTrackPrefab;
    public SceneObject? curveLeftTrackPrefab;
    public SceneObject? curveRightTrackPrefab;
    public SceneObject? bridgePrefab;
    public SceneObject? tunnelPrefab;

    /// <summary>Where the next piece goes, and how it is turned, in degrees.⧉2</summary>
    public Vector3 lastTrackPosition;
    public Vector3 nextTrackRotation;

    public void BuildTrack(int trackType)
    {
        var (template, ahead, side) = trackType switch
        {
            Straight => (straightTrackPrefab, StraightTrackOffset, 0),
            CurveLeft => (curveLeftTrackPrefab, CurveTrackForwardOffset, -1),
            CurveRight => (curveRightTrackPrefab, CurveTrackForwardOffset, 1),
            Bridge => (bridgePrefab, BridgeForwardOffset, 0),
            Tunnel => (tunnelPrefab, TunnelForwardOffset, 0),
            _ => default,
        };
        if (!template.IsAlive()) return;
        var piece = template.Copy(Transform, lastTrackPosition, isActive: true).Transform;
        piece.LocalAngles = nextTrackRotation;
        trackPiecesList.Push((piece.Object, lastTrackPosition, nextTrackRotation));
        lastTrackPosition = piece.Position + piece.Forward * ahead + piece.Right * (side * CurveTrackRightOffset);
        nextTrackRotation.Y += side * CurveAngle;
    }

    public void UndoLast()
    {
        if (!trackPiecesList.TryPop(out var last)) return;
        last.Piece.Destroy();
        lastTrackPosition = last.Position;
        nextTrackRotation = last.Rotation;
    }

    public void ResetAll()
    {
        while (trackPiecesList.Count > 0) UndoLast();
        lastTrackPosition = Transform.Position;
        nextTrackRotation = default;
    }

    protected override void OnStarted() => lastTrackPosition = Transform.Position;

    protected override void OnUpdate() => DebugLines.DrawSphere(lastTrackPosition, .5f, new(1, 0, 0));
}
