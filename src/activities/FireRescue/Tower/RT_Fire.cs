namespace Mobbi.FireRescue;

/// <summary>Fire in a rescue training level. Blocks the route until the rescuer extinguishes it.</summary>
sealed class RT_Fire : FR_Fire
{
    /// <summary>Left drag limit for the rescuer once the fire is out.</summary>
    public Transform outLeft = null!;

    /// <summary>Right drag limit for the rescuer once the fire is out.</summary>
    public Transform outRight = null!;

    public int floorIndex = 2;
    public ParticleSystem smoke = null!;

    public Vector3 OutLeft => outLeft.Position;

    public Vector3 OutRight => outRight.Position;

    public bool IsExtinguishing => isExtinguishing;

    /// <summary>Shrinks the fire until it is out, with a puff of smoke. Has no effect if the fire is already going out.</summary>
    public void RTExtinguish(float duration, Action onComplete)
    {
        if (!isExtinguishing) smoke.Play();
        Extinguish(duration, onComplete);
    }
}
