namespace Toybox.Toys.Household;

/// <summary>A drawer that a tap slides out along z, and the next one in again.</summary>
public class SlidingDrawer : Component, IPointerClick
{
    public const float MinZ = .05f;
    public const float MaxZ = .75f;

    const float SlideSeconds = .2f;

    public Transform drawer = null!;

    /// <summary>Its local z when it is shut, and when it is open.⧉2</summary>
    public float shutZ = MinZ;
    public float openZ = MaxZ;

    /// <summary>From the share of the time to the share of the way; evenly if there is none.</summary>
    public Func<float, float>? ease;

    public string sound = "drawer";

    public bool IsAnimating { get; private set; }

    public bool IsOpen => MathF.Abs(drawer.LocalPosition.Z - openZ) <= MathF.Abs(drawer.LocalPosition.Z - shutZ);

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!IsAnimating) Run(AnimateDrawer(opens: !IsOpen));
    }

    /// <summary>It has slid all the way out.</summary>
    protected virtual void HandleOpened() { }

    IEnumerator<Wait> AnimateDrawer(bool opens)
    {
        var start = drawer.LocalPosition;
        var end = start with { Z = opens ? openZ : shutZ };
        IsAnimating = true;
        Sound.Play(sound, Transform);
        yield return Over(SlideSeconds, progress => drawer.LocalPosition = Vector3.Lerp(start, end, ease?.Invoke(progress) ?? progress));
        IsAnimating = false;
        if (opens) HandleOpened();
    }
}
