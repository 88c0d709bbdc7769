namespace Mobbi;

/// <summary>
/// What the transition system knows about a sub-scene: where it is looked at from, its sky, its sounds, and who hears of moves.
/// </summary>
public class TransitionData : Component, IActiveSceneCheck
{
    // Screens, width by height.
    const float WideAspect = 16f / 9;
    const float NarrowAspect = 4f / 3;

    // Units by which sounds that hang on the camera's place stand before it.
    const float SoundDistance = 2;

    /// <summary>A move leaves this sub-scene.</summary>
    public Action? OnTransitionAway;

    /// <summary>A move toward it begins.</summary>
    public Action? OnTransitionIn;

    /// <summary>The view has arrived.</summary>
    public Action? OnTransitionComplete;

    /// <summary>The view has arrived elsewhere: nobody sees this sub-scene any more.</summary>
    public Action? OnOutOfSight;

    /// <summary>Where the camera stands on a wide screen.</summary>
    public Transform cameraRef = null!;

    /// <summary>What the camera looks at.</summary>
    public Transform gyroPivotRef = null!;

    public Sky? sky;

    public SoundClip? ambientLoop;
    public SoundClip? musicLoop;

    /// <summary>Units by which the camera stands further back on a 4:3 screen, so that as much is seen from left to right.</summary>
    public float fourToThreeScreenCamOffset = 2;

    /// <summary>The camera's field of view here; 0 is the usual one of the activity.</summary>
    public float overrideFOV;

    /// <summary>Its place in the row of sub-scenes, from 0.</summary>
    public int order = -1;

    /// <summary>The child is here, or on the way here. One that was opened by itself always has the child.</summary>
    public bool IsActiveScene => TransitionSystem.Instance.OrNull() is not { } system || system.currentTransitionIndex == order;

    /// <summary>Without a sky it is the usual one of the activity, and nothing can be set.</summary>
    public Tint SkyAvgColor
    {
        get => sky.OrNull()?.avgColor ?? TransitionSystem.Instance.OrNull()?.defaultSkyColor ?? Tint.White;
        set => sky.OrNull()?.avgColor = value;
    }

    /// <summary>How near the view is to a sub-scene: 1 right there, 0 at its neighbour.</summary>
    /// <param name="floatTransitionValue">Below 0 and beyond the last index lies the way round between the last and the first.</param>
    public static float TransitionValueToNormalizedProximity(float floatTransitionValue, int transitionOrder, int lastTransitionIndex)
    {
        // One that is alone has no neighbours.
        if (lastTransitionIndex > 0)
        {
            if (floatTransitionValue < 0 && transitionOrder == lastTransitionIndex) return -floatTransitionValue;
            if (floatTransitionValue > lastTransitionIndex && transitionOrder == 0) return floatTransitionValue - lastTransitionIndex;
        }
        return 1 - MathF.Abs(floatTransitionValue - transitionOrder);
    }

    public void Register() => TransitionSystem.Instance.OrNull()?.RegisterData(this);

    /// <summary>Where the camera stands on this screen.</summary>
    public Vector3 GetCamRefPosOffsetByScreenRatio() => cameraRef.Position + DirectionFromPivot * (Narrowness * fourToThreeScreenCamOffset);

    /// <summary>The sky follows the view and fades with its distance.</summary>
    public void UpdateSkyTransition(float normalizedProximity)
    {
        // In a world of its own it is part of the page.
        if (!sky.IsAlive() || Object.Scene.IsIsolated) return;
        bool isNear = normalizedProximity > 0;
        if (sky.RenderersEnabled != isNear) sky.RenderersEnabled = isNear;
        if (!isNear) return;
        if (TransitionSystem.Instance.OrNull()?.cameraWraperTransform is { } rig)
            sky.Transform.Position = sky.Transform.Position with { X = rig.Position.X };
        sky.SetAlpha(normalizedProximity);
    }

    public void ShiftAudioSourcesByScreenRatio()
    {
        if (!cameraRef.IsAlive()) return;
        foreach (var source in cameraRef.Object.GetAllBelow<SoundSource>())
            source.Transform.Position = cameraRef.Position + DirectionFromPivot * (Narrowness * fourToThreeScreenCamOffset - SoundDistance);
    }

    protected override void OnCreated() => Register();

    protected override void OnStarted() => ShiftAudioSourcesByScreenRatio();

    /// <summary>0 on a wide screen, 1 at 4:3.</summary>
    static float Narrowness =>
        GeometryClasses.GetNormalizedProgressValue(Camera.Main?.Aspect ?? WideAspect, WideAspect, NarrowAspect, clamp: true);

    Vector3 DirectionFromPivot => (cameraRef.Position - gyroPivotRef.Position).Normalized();
}
