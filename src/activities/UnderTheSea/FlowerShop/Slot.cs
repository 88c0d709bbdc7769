namespace Mobbi.UnderTheSea;

/// <summary>A place in the row. It wants one colour, and glows while it is the next to be filled.</summary>
public sealed class Slot : Component
{
    const float SparkleRate = 9;

    public SpriteRenderer slotCapRenderer = null!;
    public ParticleSystem particles = null!;

    public int ColorIndex { get; set; } = -1;

    public Flower? AttachedFlower { get; set; }

    public bool IsCorrect => AttachedFlower?.ColorIndex == ColorIndex;

    public void Highlight() => Shine(true);

    public void StopHighlight() => Shine(false);

    protected override void OnCreated() => StopHighlight();

    protected override void OnUpdate()
    {
        if (slotCapRenderer.IsEnabled) slotCapRenderer.Colour = Tint.White.WithAlpha(((float)Math.Sin(5 * Time.Now) + 1) * .3f);
    }

    void Shine(bool isOn)
    {
        slotCapRenderer.IsEnabled = isOn;
        particles.Rate = isOn ? SparkleRate : 0;
    }
}
