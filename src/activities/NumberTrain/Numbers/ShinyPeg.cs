namespace Mobbi.NumberTrain;

/// <summary>Pulsating marker that highlights the peg for the next number.</summary>
public sealed class ShinyPeg : Component
{
    /// <summary>Renderer of the marker, which pulsates in colour and height.</summary>
    public ModelRenderer rndrer = null!;

    /// <summary>Pulse rate of the marker, in half cycles per second.</summary>
    public float pulseSpeed = 2;

    /// <summary>Colour of the marker at the peak of a pulse.</summary>
    public Colour clear = Palette.Honey.Mix(Palette.Milk, .8f);

    // Whether a rider or the cat is sitting on the highlighted peg.
    bool IsPegTaken => Train.Instance.Figures.Any(figure => figure.SnapPeg is { } seat && IsAtMarker(seat));

    /// <summary>Moves the marker to a peg, or hides it if the peg is null.</summary>
    public void Highlight(NumberPeg? peg)
    {
        Object.IsActive = peg is not null;
        if (peg is null) return;
        Transform.SetParent(peg.Transform, keepWorld: false);
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
    }

    protected override void OnUpdate()
    {
        float pulse = (MathF.Sin((float)(Time.Now % 2) * pulseSpeed * MathF.PI) + 1) / 2;
        rndrer.Colour = Palette.Honey.Mix(clear, pulse);
        rndrer.Transform.LocalPosition = new(0, .12f * pulse, 0);
        // The marker would stick in the figure. It shows again when the player picks up a brick, because the figure then jumps off.
        rndrer.IsEnabled = !IsPegTaken;
    }

    bool IsAtMarker(BaseSnapPeg seat)
    {
        const float Tolerance = .1f;
        return Vector3.Distance(seat.Transform.Position, Transform.Position) < Tolerance;
    }
}
