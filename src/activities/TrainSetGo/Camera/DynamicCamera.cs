namespace Mobbi.TrainSetGo;

/// <summary>
/// Glides after its focus point, and a little aside where that keeps the train within the middle of the picture. On top of that it can
/// shake.
/// </summary>
public class DynamicCamera : SceneSingleton<DynamicCamera>, ICanWarp
{
    const float NarrowAspect = 1.333f;
    const float WideAspect = 1.8f;
    const float MaxSideOffset = 1.5f;

    public CameraFocusPoint targetFocusPoint = null!;

    /// <summary>Seconds that it takes to follow, for the next frame only.</summary>
    public float smoothing = .5f;

    /// <summary>Whom it keeps within the middle of the picture.</summary>
    public Transform? targetTransform;

    /// <summary>How much of the picture's width the train may use.</summary>
    public float horizontalFocusCorrectionArea = .67f;

    public bool verticalFocusCorrection;

    public float verticalFocusCorrectionArea = .5f;

    public float defaultSmoothing = .4f;

    /// <summary>They see as much as it does.</summary>
    public Camera[] childrenCameras = [];

    Coroutine? shakes;
    Vector3 camPosVelocity;
    Vector3 prevPos;
    Vector3 shakeOffset;
    float angleVelocity;
    float fovVelocity;
    float prevFieldOfView;
    Quaternion prevRotation;

    // After everybody who leads it.
    protected override int Order => 100;

    /// <summary>Trembles, less and less. A newer shake takes the place of an older one.</summary>
    public void Shake(float magnitude, float settleDuration) => Restart(ref shakes, ShakeAndSettle(magnitude, settleDuration));

    /// <summary>Goes there at once with what it looks at, and on from there as if nothing had happened.</summary>
    public void Warp(Vector3 warpVector)
    {
        targetFocusPoint.Transform.Position += warpVector;
        Transform.Position += warpVector;
        prevPos += warpVector;
    }

    protected override void OnStarted()
    {
        prevPos = Transform.Position;
        prevRotation = Transform.Rotation;
        prevFieldOfView = this.Require<Camera>().FieldOfView;
        WarpingLoopController.Instance.RegisterWarpable(this);
    }

    protected override void OnLateUpdate()
    {
        var focus = targetFocusPoint;
        var camera = this.Require<Camera>();
        var position = focus.Transform.Position;
        var look = focus.Transform.Rotation;
        float narrow = (WideAspect - Math.Clamp(camera.Aspect, NarrowAspect, WideAspect)) / (WideAspect - NarrowAspect);
        var wanted = position - focus.Transform.Forward * (focus.distance + narrow * focus.squareScreenOffset);
        // Only there can it be seen what would be in the picture.
        Transform.SetPose(wanted, look);
        camera.FieldOfView = focus.fieldOfView;
        var target = wanted + SideOffset(camera);
        target.X = Math.Clamp(target.X, position.X - MaxSideOffset, position.X + MaxSideOffset);

        prevPos = Smooth.Damp(prevPos, target, ref camPosVelocity, smoothing);
        prevRotation = GeometryClasses.SmoothDampRotation(prevRotation, look, ref angleVelocity, smoothing);
        prevFieldOfView = Smooth.Damp(prevFieldOfView, focus.fieldOfView, ref fovVelocity, smoothing);
        Transform.SetPose(prevPos + shakeOffset, prevRotation);
        camera.FieldOfView = prevFieldOfView;
        foreach (var child in childrenCameras) child.FieldOfView = prevFieldOfView;
        smoothing = defaultSmoothing;
    }

    // Just so far that the train is where it should be.
    Vector3 SideOffset(Camera camera)
    {
        if (targetTransform.OrNull()?.Position is not { } train) return default;
        var direction = Transform.Right
            * RequiredPan(camera.LeftEdge(train), camera.RightEdge(train), train, Transform.Right, horizontalFocusCorrectionArea);
        if (verticalFocusCorrection)
            direction.Y += RequiredPan(camera.BottomEdge(train), camera.TopEdge(train), train, Vector3.UnitY, verticalFocusCorrectionArea);
        return direction;
    }

    /// <summary>How far the picture has to move for a place to lie in the middle part between two edges.</summary>
    static float RequiredPan(Vector3 from, Vector3 to, Vector3 position, Vector3 direction, float area)
    {
        float half = Vector3.Distance(from, to) / 2;
        float off = Vector3.Dot(position - (from + to) / 2, direction);
        return MathF.Sign(off) * MathF.Max(MathF.Abs(off) - half * area, 0);
    }

    IEnumerator<Wait> ShakeAndSettle(float magnitude, float settleDuration)
    {
        var noise = new Noise.D3(10);
        yield return Over(settleDuration, progress => shakeOffset =
            (2 * noise.Evaluate(progress * settleDuration) - Vector3.One) * (magnitude * (1 - Easing.Quadratic.Out(progress))));
        shakeOffset = default;
    }
}
