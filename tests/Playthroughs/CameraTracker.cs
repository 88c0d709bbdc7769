namespace Toybox.Playthroughs;

/// <summary>Tracks the camera during a test, and records the positions at which it has stopped.</summary>
sealed class CameraTracker
{
    // Minimum change of the camera's position that counts as a movement, in units.
    const float MinMovement = .5f;

    readonly Vector3 initialPosition = Position;

    // Positions at which the camera has stopped, except its initial position.
    readonly List<Vector3> stops = [];
    Vector3 lastPosition;

    public bool HasMoved => Vector3.Distance(initialPosition, Position) > MinMovement;

    // Position of the camera without the offset for narrow screens, which does not count as a movement.
    static Vector3 Position
    {
        get
        {
            var position = Camera.Main!.Transform.Position;
            if (SubSceneSession.Current?.Get<TransitionData>() is not { } transition) return position;
            return position - (transition.GetCamRefPosOffsetByScreenRatio() - transition.cameraRef.Position);
        }
    }

    /// <summary>Records the camera's position as a stop if it has not changed since the last call.</summary>
    public void Update()
    {
        var position = Position;
        if (position == lastPosition && HasMoved && !stops.Contains(position)) stops.Add(position);
        lastPosition = position;
    }

    /// <summary>Whether an object is out of view now, but was visible from an earlier stop of the camera.</summary>
    public bool HasLeftBehind(SceneObject sceneObject)
    {
        var camera = Camera.Main!;
        var position = sceneObject.Transform.Position;
        return !camera.IsInView(position) && stops.Exists(stop => camera.IsInView(position + Position - stop));
    }
}
