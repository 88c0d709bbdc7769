namespace Mobbi.UnderTheSea;

/// <summary>A coin in the cave. It glints while it is seen, and when it has been counted it flies to its place in the panel.</summary>
public sealed class Coin : Component
{
    const float GlowInterval = 7;
    const float FlightSeconds = .67f;

    /// <summary>The walls of its piece, which is its parent.</summary>
    public Vector2[][] caveEdge2d = [];

    public Animator animator = null!;
    public Renderer look = null!;
    public Collider trigger = null!;

    float timeToGlow;

    public bool IsFound => !trigger.IsEnabled;

    /// <summary>Whether no wall lies between it and a point.</summary>
    public bool IsInSightOf(Vector3 point)
    {
        Vector2 from = Transform.LocalPosition.AsVector2();
        Vector2 to = Transform.ToLocalPosition(point).AsVector2();
        return !caveEdge2d.Any(edge => edge.Zip(edge.Skip(1))
            .Any(wall => GeometryClasses.DoSegmentsIntersect(wall.First, wall.Second, from, to)));
    }

    public void StopGlowEffect()
    {
        trigger.IsEnabled = false;
        animator.SetTrigger("Collect");
    }

    public void Collect(UiImage iconImage) => Run(Fly(iconImage));

    protected override void OnUpdate()
    {
        if (!look.IsVisible) timeToGlow = 0;
        else if (!IsFound && (timeToGlow -= Time.Delta) < 0)
        {
            timeToGlow = GlowInterval;
            animator.SetTrigger("Glow");
        }
    }

    // Before the rock, and after an icon that moves with the camera.
    IEnumerator<Wait> Fly(UiImage icon)
    {
        var camera = Camera.For(this);
        var plane = DragPlane.Through(new(0, 0, -.55f * CaveGenerator.segmentScale));
        var start = Under(camera.ToScreen(Transform.Position));
        yield return Over(FlightSeconds, progress =>
        {
            Transform.Position = Vector3.Lerp(start, Under(icon.Transform.Position), Easing.Quadratic.In(progress));
            Transform.LocalScale = new(float.Lerp(.75f, .35f, progress));
        });
        icon.Colour = Tint.White;
        SubmarineController.Instance.HappyCrewReaction();
        SubmarineController.Instance.voices.CrewCollectedCoin();
        Object.Destroy();

        Vector3 Under(Vector3 pixel) => GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, camera.RayThrough(pixel.AsVector2()));
    }
}
