namespace Mobbi.NumberTrain;

/// <summary>Glows and hops on the peg that waits for the next number.</summary>
public sealed class ShinyPeg : Component
{
    public ModelRenderer rndrer = null!;

    /// <summary>Pulses in two seconds, and what it fades to.</summary>
    public float pulseSpeed = 2;

    public Colour clear = Palette.Honey.Mix(Palette.Milk, .8f);

    protected override void OnUpdate()
    {
        float pulse = (MathF.Sin((float)(Time.Now % 2) * pulseSpeed * MathF.PI) + 1) / 2;
        rndrer.Colour = Palette.Honey.Mix(clear, pulse);
        rndrer.Transform.LocalPosition = new(0, .12f * pulse, 0);
    }
}
