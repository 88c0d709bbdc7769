namespace Mobbi.FireRescue;

/// <summary>The fire of a level of the tower. It bars the way until the rescuer has put it out.</summary>
sealed class RT_Fire : FR_Fire
{
    /// <summary>How far a finger may lead the rescuer once it is out.⧉2</summary>
    public Transform outLeft = null!;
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
