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
        var piece = template!.Copy(Transform, lastTrackPosition, isActive: true).Transform;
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
        (lastTrackPosition, nextTrackRotation) = (lastTrackPositionList[^1], nextTrackRotationList[^1]);
    }

    public void ResetAll()
    {
        (lastTrackPosition, nextTrackRotation) = (Transform.Position, default);
        foreach (var piece in trackPiecesList) piece.Destroy();
        trackPiecesList.Clear();
        lastTrackPositionList.Clear();
        nextTrackRotationList.Clear();
    }

    protected override void OnStarted() => lastTrackPosition = Transform.Position;

    // A ball of three rings where the next piece goes.
    protected override void OnUpdate()
    {
        const float Radius = .5f, Step = 30;
        Tint red = new(1, 0, 0);
        for (float angle = 0; angle < 360; angle += Step)
        {
            Vector2 a = Angle.Way(angle) * Radius, b = Angle.Way(angle + Step) * Radius;
            Draw(new(a.X, a.Y, 0), new(b.X, b.Y, 0));
            Draw(new(a.X, 0, a.Y), new(b.X, 0, b.Y));
            Draw(new(0, a.X, a.Y), new(0, b.X, b.Y));
        }

        void Draw(Vector3 from, Vector3 to) => DebugLines.Draw(lastTrackPosition + from, lastTrackPosition + to, red);
    }
}
