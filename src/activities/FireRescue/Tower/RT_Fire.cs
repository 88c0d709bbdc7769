namespace Mobbi.FireRescue;

/// <summary>Fire in a level of the rescue training. It blocks the route until the rescuer has extinguished it.</summary>
sealed class RT_Fire : FR_Fire
{
    /// <summary>Left limit for dragging the rescuer after the fire has been extinguished.</summary>
    public Transform outLeft = null!;

    /// <summary>Right limit for dragging the rescuer after the fire has been extinguished.</summary>
    public Transform outRight = null!;

    public int floorIndex = 2;
    public ParticleSystem smoke = null!;

    public Vector3 OutLeft => outLeft.Position;

    public Vector3 OutRight => outRight.Position;

    public bool IsExtinguishing => isExtinguishing;

    /// <summary>Shrinks the fire until it is out. Does nothing if the fire is already going out.</summary>
    public void RTExtinguish(float duration, Action onComplete)
    {
        if (!isExtinguishing) smoke.Play();
        Extinguish(duration, onComplete);
    }
}
