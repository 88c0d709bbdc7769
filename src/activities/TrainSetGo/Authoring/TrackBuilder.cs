namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Lays a track piece by piece, each at the end of the one before. Pieces begin at their own place and lead along +z.</summary>
public class TrackBuilder : Component
{
    public const int Straight = 0, CurveLeft = 1, CurveRight = 2, Bridge = 3, Tunnel = 4;

    public const float CurveAngle = 30, StraightTrackOffset = 3.2f, CurveTrackForwardOffset = 3.2f, CurveTrackRightOffset = .8f,
        BridgeForwardOffset = 25.6f, TunnelForwardOffset = 18;

    public SceneObject? straightTrackPrefab, curveLeftTrackPrefab, curveRightTrackPrefab, bridgePrefab, tunnelPrefab;

    /// <summary>Where the next piece goes, and how it is turned, in degrees.</summary>
    public Vector3 lastTrackPosition, nextTrackRotation;

    public List<SceneObject> trackPiecesList = [];

    readonly List<Vector3> lastTrackPositionList = [], nextTrackRotationList = [];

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
        lastTrackPosition = piece.Position + piece.Forward * ahead + piece.Right * (side * CurveTrackRightOffset);
        nextTrackRotation.Y += side * CurveAngle;
        trackPiecesList.Add(piece.Object);
        lastTrackPositionList.Add(lastTrackPosition);
        nextTrackRotationList.Add(nextTrackRotation);
    }

    /// <summary>Without its first piece it begins anew.</summary>
    public void UndoLast()
    {
        int last = trackPiecesList.Count - 1;
        if (last < 1)
        {
            ResetAll();
            return;
        }
        trackPiecesList[last].Destroy();
        trackPiecesList.RemoveAt(last);
        lastTrackPositionList.RemoveAt(last);
        nextTrackRotationList.RemoveAt(last);
        lastTrackPosition = lastTrackPositionList[^1];
        nextTrackRotation = nextTrackRotationList[^1];
    }

    public void ResetAll()
    {
        lastTrackPosition = Transform.Position;
        nextTrackRotation = default;
        foreach (var piece in trackPiecesList) piece.Destroy();
        trackPiecesList.Clear();
        lastTrackPositionList.Clear();
        nextTrackRotationList.Clear();
    }

    protected override void OnStarted() => lastTrackPosition = Transform.Position;

    protected override void OnUpdate() => DebugLines.DrawBall(lastTrackPosition, .5f, new(1, 0, 0));
}
