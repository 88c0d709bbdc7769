namespace Mobbi;

/// <summary>3D sun that spins when tapped.</summary>
public class Sun2022 : AbstractSun2022
{
    static readonly int pulseID = Animator.Hash("Pulse");

    /// <summary>Animator of the sun, with the trigger "Pulse".</summary>
    public Animator? animator;

    public Transform sunTransform = null!;

    protected override Transform Spinner => sunTransform;

    protected override (float Usual, float Strong) WobbleStrength => (.4f, .8f);

    protected override void OnCreated()
    {
        base.OnCreated();
        Height = Transform.Position.Y;
    }

    protected override void HandleSpinStarted() => animator.AliveOrNull()?.SetTrigger(pulseID);
}
