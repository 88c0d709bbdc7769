namespace Mobbi.ConstructionSite;

/// <summary>A boulder or a lump of rubble. Lying in the hole it wobbles now and then, to be picked up.</summary>
public sealed class DigItBoulder : Component
{
    const float WobbleDelay = 8;

    public KeyCurve wobbleCurve = BrickCurves.Swing;
    public string wobbleClip = "stone_wobble";

    /// <summary>Its trail while it rolls.</summary>
    public ParticleSystem[] particles = [];

    public void Grow(float seconds) =>
        Over(seconds, progress => Transform.LocalScale = new(MathF.Min(1.5f * Easing.Back.Out(progress), 1)));

    public void PickUp()
    {
        StopCoroutines();
        Transform.LocalScale = Vector3.One;
    }

    public void TurnOffParticles()
    {
        foreach (var trail in particles) trail.RateOverDistance = 0;
        Run(WobbleBoulderDelay());
    }

    IEnumerator<Wait> WobbleBoulderDelay()
    {
        while (true)
        {
            yield return Wait.Seconds(WobbleDelay);
            DigItController.Instance.PlayOneShot(wobbleClip);
            var angles = Transform.Angles;
            yield return Over(1, progress => Transform.Angles = angles.Add(z: -20 * wobbleCurve.Evaluate(progress)));
            Transform.Angles = angles;
        }
    }
}
