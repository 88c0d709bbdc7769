namespace Mobbi.ConstructionSite;

/// <summary>
/// Boulder or piece of rubble. While it lies in the hole, it wobbles at regular intervals, to prompt the player to pick it up with the
/// digger.
/// </summary>
public sealed class DigItBoulder : Component
{
    /// <summary>Interval between the boulder's wobbles, in seconds.</summary>
    const float WobbleDelay = 8;

    /// <summary>Amplitude of the boulder's wobble around the z axis, in degrees.</summary>
    const float WobbleAngle = -20;

    public KeyframeCurve wobbleCurve = BrickCurves.Swing;
    public string wobbleClip = "stone_wobble";

    /// <summary>Particle systems for the dust behind the rolling boulder.</summary>
    public ParticleSystem[] particles = [];

    /// <summary>Scales the boulder up to full size over the given number of seconds.</summary>
    public void Grow(float seconds)
    {
        // The curve overshoots, so the boulder reaches its full size early.
        const float GrowthBoost = 1.5f;
        Over(seconds, progress =>
        {
            float scale = MathF.Min(GrowthBoost * Easing.Back.Out(progress), 1);
            Transform.LocalScale = new(scale);
        });
    }

    /// <summary>Stops the boulder's wobbling when the digger picks it up.</summary>
    public void PickUp()
    {
        StopCoroutines();
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>Turns off the dust particles behind the boulder.</summary>
    public void TurnOffParticles()
    {
        foreach (var trail in particles) trail.RateOverDistance = 0;
    }

    public void StartWobbling() => RunCoroutine(WobbleBoulderDelay());

    IEnumerator<Wait> WobbleBoulderDelay()
    {
        while (true)
        {
            yield return Wait.Seconds(WobbleDelay);
            DigItController.Instance.PlayOneShot(wobbleClip);
            var angles = Transform.EulerAngles;
            yield return Over(1, progress => Transform.EulerAngles = angles.Add(z: WobbleAngle * wobbleCurve.Evaluate(progress)));
            Transform.EulerAngles = angles;
        }
    }
}
