namespace Mobbi.FireRescue;

/// <summary>The fire of a level of the tower. It bars the way until the rescuer has put it out.</summary>
sealed class RT_Fire : FR_Fire
{
    const float WaterSeconds = 5;

    /// <summary>How far a finger may lead the rescuer once it is out.</summary>
    public Transform outLeft = null!, outRight = null!;

    public int floorIndex = 2;
    public ParticleSystem smoke = null!;

    public event Action<RT_Fire>? OnFireExtinguishStart, OnFireExtinguishStop;

    public Vector3 OutLeft => outLeft.Position;

    public Vector3 OutRight => outRight.Position;

    public int FloorIndex => floorIndex;

    public bool IsExtinguishing => isExtinguishing;

    /// <summary>Water has put it out.</summary>
    public bool IsExtinguished { get; private set; }

    public override void Init()
    {
        base.Init();
        IsExtinguished = false;
    }

    /// <inheritdoc cref="FR_Fire.Extinguish"/>
    public void RTExtinguish(float duration, Action onComplete)
    {
        if (!isExtinguishing) smoke.Play();
        Extinguish(duration, onComplete);
    }

    public override void HandleHitByWater()
    {
        OnFireExtinguishStart?.Invoke(this);
        Extinguish(WaterSeconds, () =>
        {
            IsExtinguished = true;
            OnFireExtinguishStop?.Invoke(this);
        });
    }
}
