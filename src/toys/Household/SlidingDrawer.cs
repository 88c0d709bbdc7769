namespace Toybox.Toys.Household;

/// <summary>Drawer that the player opens and closes by tapping. It slides along its local z axis.</summary>
public class SlidingDrawer : Component, IPointerClick
{
    public const float MinZ = .05f;
    public const float MaxZ = .75f;

    const float SlideSeconds = .2f;

    public Transform drawer = null!;

    /// <summary>Local z position of the closed drawer.</summary>
    public float closedZ = MinZ;

    /// <summary>Local z position of the open drawer.</summary>
    public float openZ = MaxZ;

    /// <summary>Easing function for opening and closing, or null for linear motion.</summary>
    public Func<float, float>? ease;

    public string sound = "drawer";

    public bool IsAnimating { get; private set; }

    public bool IsOpen => MathF.Abs(drawer.LocalPosition.Z - openZ) <= MathF.Abs(drawer.LocalPosition.Z - closedZ);

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!IsAnimating) RunCoroutine(AnimateDrawer(opens: !IsOpen));
    }

    /// <summary>Called when the drawer is fully open.</summary>
    protected virtual void HandleOpened() { }

    IEnumerator<Wait> AnimateDrawer(bool opens)
    {
        var start = drawer.LocalPosition;
        var end = start with { Z = opens ? openZ : closedZ };
        IsAnimating = true;
        Sound.Play(sound, Transform);
        // Reset the state even if the movement is interrupted by deactivating the drawer, so that it reacts to taps afterwards.
        try
        {
            yield return Over(SlideSeconds,
                progress => drawer.LocalPosition = Vector3.Lerp(start, end, ease?.Invoke(progress) ?? progress));
        }
        finally { IsAnimating = false; }
        if (opens) HandleOpened();
    }
}
