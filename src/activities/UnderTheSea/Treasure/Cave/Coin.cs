namespace Mobbi.UnderTheSea;

/// <summary>Coin in the cave. It glitters every few seconds, and flies to the coin panel once it has been counted.</summary>
public sealed class Coin : Component
{
    const float GlowInterval = 7;
    const float FlightSeconds = .67f;

    /// <summary>Outlines of the cave walls around the coin, in the local space of its cave piece.</summary>
    public Vector2[][] caveEdge2d = [];

    public Animator animator = null!;
    public Renderer modelRenderer = null!;
    public Collider trigger = null!;

    float secondsUntilGlow;

    public bool IsFound => !trigger.IsEnabled;

    /// <summary>Whether there is a clear line of sight between the coin and a position.</summary>
    /// <param name="point">Position in world space.</param>
    public bool IsInSightOf(Vector3 point)
    {
        Vector2 start = Transform.LocalPosition.AsVector2();
        Vector2 end = Transform.WorldToParent(point).AsVector2();
        foreach (var edge in caveEdge2d)
        {
            for (int i = 1; i < edge.Length; i++)
            {
                if (GeometryClasses.DoSegmentsIntersect(edge[i - 1], edge[i], start, end)) return false;
            }
        }
        return true;
    }

    public void StopGlowEffect()
    {
        trigger.IsEnabled = false;
        animator.SetTrigger("Collect");
    }

    public void Collect(UiImage iconImage) => RunCoroutine(Fly(iconImage));

    protected override void OnUpdate()
    {
        if (!modelRenderer.IsVisible)
        {
            secondsUntilGlow = 0;
            return;
        }
        if (IsFound) return;
        secondsUntilGlow -= Time.Delta;
        if (secondsUntilGlow >= 0) return;
        secondsUntilGlow = GlowInterval;
        animator.SetTrigger("Glow");
    }

    // Makes the coin fly in front of the rock to an icon on the screen, which moves along with the camera.
    IEnumerator<Wait> Fly(UiImage icon)
    {
        var camera = Camera.GetCameraOf(this);
        var plane = DragPlane.CreateThrough(new(0, 0, -.55f * CaveGenerator.segmentScale));
        var start = ToWorld(camera.ToScreen(Transform.Position));
        yield return Over(FlightSeconds, progress =>
        {
            Transform.Position = Vector3.Lerp(start, ToWorld(icon.Transform.Position), Easing.Quadratic.In(progress));
            Transform.LocalScale = new(float.Lerp(.75f, .35f, progress));
        });
        icon.Colour = RgbaColour.White;
        SubmarineController.Instance.HappyCrewReaction();
        SubmarineController.Instance.voices.ReactToCollectedCoin();
        Object.Destroy();

        Vector3 ToWorld(Vector3 pixel) => GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, camera.RayThrough(pixel.AsVector2()));
    }
}
