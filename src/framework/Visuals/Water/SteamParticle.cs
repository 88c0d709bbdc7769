namespace Mobbi;

/// <summary>A puff that rises, swells, twists and fades.</summary>
public class SteamParticle : Component
{
    // Units, seconds and degrees a second.
    const float RaiseHeight = .8f, RaiseTime = 1.7777779f, TwistSpeed = 275;

    static readonly Vector3 scaleChange = new(0, .2f, 0);

    readonly RunToken flights = new();

    /// <summary>What moves, below this object, and what is seen of it.</summary>
    public Transform? particleTransform;

    /// <inheritdoc cref="particleTransform"/>
    public Renderer? particleRenderer;

    public Tint color = Tint.White;

    public void SetRendererActive(bool isActive) => particleRenderer!.IsEnabled = isActive;

    public IEnumerator<Wait> AnimateUp()
    {
        var run = flights.Next();
        SetRendererActive(true);
        float twist = Chance.Between(0, 360f);
        var clear = color.Faded(0);
        for (float time = 0; time < RaiseTime; time += Time.Delta)
        {
            float share = time / RaiseTime, half = MathF.Min(share, 1 - share);
            Transform.Rotation = Quaternion.Identity;
            twist -= TwistSpeed * Time.Delta;
            particleTransform!.Rotation = Angle.Turn(0, twist, 0);
            particleRenderer!.Values.Set(Surface.Colour, share < .5f ? Tint.Lerp(clear, color, 4 * share)
                : Tint.Lerp(color, clear, 2 * share * share - 1));
            particleTransform.LocalScale = Vector3.One + 2 * half * scaleChange;
            particleTransform.LocalPosition = new(0, RaiseHeight * Easing.Quadratic.In(share), 0);
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        SetRendererActive(false);
    }

    protected override void OnDisabled() => SetRendererActive(false);
}
