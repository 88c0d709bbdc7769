namespace Mobbi;

/// <summary>A moulded sun, whose rays spin.</summary>
public class Sun2022 : AbstractSun2022
{
    static readonly int pulseID = Animator.Hash("Pulse");

    /// <summary>Answers to "Pulse".</summary>
    public Animator? animator;

    public Transform sunTransform = null!;

    protected override Transform Spinner => sunTransform;

    protected override (float Usual, float Strong) WobbleStrength => (.4f, .8f);

    protected override void HandleSpin() => animator.OrNull()?.SetTrigger(pulseID);

    protected override void OnCreated()
    {
        base.OnCreated();
        Height = Transform.Position.Y;
    }
}
