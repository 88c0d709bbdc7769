namespace Mobbi.UnderTheSea;

/// <summary>
/// Slot in the row of the pattern game. Needs a flower of a particular colour, and glows when it is the next one to fill.
/// </summary>
public sealed class Slot : Component
{
    const float SparkleRate = 9;

    /// <summary>Angular frequency of the slot's pulsating glow, in radians per second.</summary>
    const float PulseSpeed = 5;

    public SpriteRenderer slotCapRenderer = null!;
    public ParticleSystem particles = null!;

    public int ColorIndex { get; set; } = -1;

    public Flower? AttachedFlower { get; set; }

    public bool IsCorrect => AttachedFlower?.ColorIndex == ColorIndex;

    public void Highlight() => SetHighlight(true);

    public void StopHighlight() => SetHighlight(false);

    protected override void OnCreated() => StopHighlight();

    protected override void OnUpdate()
    {
        if (!slotCapRenderer.IsEnabled) return;
        float alpha = ((float)Math.Sin(PulseSpeed * Time.Now) + 1) * .3f;
        slotCapRenderer.Colour = RgbaColour.White.WithAlpha(alpha);
    }

    void SetHighlight(bool isOn)
    {
        slotCapRenderer.IsEnabled = isOn;
        particles.Rate = isOn ? SparkleRate : 0;
    }
}
