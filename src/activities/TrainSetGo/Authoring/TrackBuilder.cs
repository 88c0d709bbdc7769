namespace Mobbi.TrainSetGo.Authoring;

/// <summary>
/// Builds a track from prefab pieces, each joined to the end of the previous one. The origin of a piece is at its start, and the piece runs
/// along +z.
/// </summary>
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

    /// <summary>Track pieces added so far, each with the position and rotation where it was placed. Used for undo.</summary>
    readonly Stack<(SceneObject Piece, Vector3 Position, Vector3 Rotation)> trackPiecesList = [];

    public SceneObject? straightTrackPrefab;
    public SceneObject? curveLeftTrackPrefab;
    public SceneObject? curveRightTrackPrefab;
    public SceneObject? bridgePrefab;
    public SceneObject? tunnelPrefab;

    /// <summary>End of the track, where the next piece will be added.</summary>
    public Vector3 lastTrackPosition;

    /// <summary>Rotation of the next track piece, as Euler angles in degrees.</summary>
    public Vector3 nextTrackRotation;

    protected override void OnStarted() => lastTrackPosition = Transform.Position;

    /// <summary>
    /// Appends a piece of the given type, such as <see cref="CurveLeft"/>, to the track. Has no effect if there is no prefab for the type.
    /// </summary>
    public void BuildTrack(int trackType)
    {
        var (template, forwardOffset, turn) = trackType switch
        {
            Straight => (straightTrackPrefab, StraightTrackOffset, 0),
            CurveLeft => (curveLeftTrackPrefab, CurveTrackForwardOffset, -1),
            CurveRight => (curveRightTrackPrefab, CurveTrackForwardOffset, 1),
            Bridge => (bridgePrefab, BridgeForwardOffset, 0),
            Tunnel => (tunnelPrefab, TunnelForwardOffset, 0),
            _ => (null, 0, 0),
        };
        if (!template.IsAlive()) return;
        var piece = template.Copy(Transform, lastTrackPosition, isActive: true).Transform;
        piece.LocalEulerAngles = nextTrackRotation;
        trackPiecesList.Push((piece.Object, lastTrackPosition, nextTrackRotation));
        lastTrackPosition = piece.Position + piece.Forward * forwardOffset + piece.Right * (turn * CurveTrackRightOffset);
        nextTrackRotation.Y += turn * CurveAngle;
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

    protected override void OnUpdate() => DebugLines.DrawSphere(lastTrackPosition, radius: .5f, new(1, 0, 0));
}
