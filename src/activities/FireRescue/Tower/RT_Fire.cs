namespace Mobbi.FireRescue;

/// <summary>The fire of a training level. It blocks the route until the rescuer has extinguished it.</summary>
sealed class RT_Fire : FR_Fire
{
    /// <summary>Leftmost position to which the player can drag the rescuer after the fire is out.</summary>
    public Transform outLeft = null!;
    /// <summary>Rightmost position to which the player can drag the rescuer after the fire is out.</summary>
    public Transform outRight = null!;

    public int floorIndex = 2;
    public ParticleSystem smoke = null!;

    public Vector3 OutLeft => outLeft.Position;

    public Vector3 OutRight => outRight.Position;

    public bool IsExtinguishing => isExtinguishing;

    /// <inheritdoc cref="FR_Fire.Extinguish"/>
    public void RTExtinguish(float duration, Action onComplete)
    {
        if (!isExtinguishing) smoke.Play();
        Extinguish(duration, onComplete);
    }
}
