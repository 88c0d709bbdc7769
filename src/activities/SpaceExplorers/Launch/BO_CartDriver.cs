namespace Mobbi.SpaceExplorers;

/// <summary>Driver of the cargo cart, who cheers, waves and gets dizzy.</summary>
public sealed class BO_CartDriver : Human
{
    public BO_SceneController game = null!;

    /// <summary>Target that the dizzy driver looks at.</summary>
    public Transform lookForwardSpot = null!;

    /// <summary>Always false, because the driver stays on the cart.</summary>
    public override bool CanBeDragged => false;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        animator.SetBool("isWaving", false);
        animator.SetBool("isDriving", true);
    }

    public void Cheer()
    {
        PlayReaction("Cheer", HumanExpression.Singing, seconds: 1);
        LookAtViewer();
    }

    void PlayReaction(string trigger, Vector3 expression, float seconds)
    {
        ExpressionChange(expression, seconds);
        SetTriggerBriefly(trigger, resetAfter: .15f);
    }

    void LookAtViewer() => LookAt(Camera.GetCameraOf(this).Transform, seconds: 5);

    void LookAt(Transform target, float seconds) => SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    public void Celebrate()
    {
        PlayReaction("Celebrate", HumanExpression.Singing, seconds: 1);
        LookAtViewer();
    }

    public void Dizzy()
    {
        PlayReaction("Dizzy", HumanExpression.Screaming, seconds: 2);
        LookAt(lookForwardSpot, seconds: 2.5f);
    }

    public void SittingWave()
    {
        const float WaveSeconds = 2;
        Sound.RaiseEvent("VO_Wave_Common", Transform);
        ExpressionChange(HumanExpression.Excited, seconds: 3);
        animator.SetBool("isWaving", true);
        After(WaveSeconds, () => animator.SetBool("isWaving", false));
        LookAtViewer();
    }

    public override void OnTap(PointerEvent pointer)
    {
        game.ResetTimeout();
        if (!IsWaving() && !animator.IsInState("Celebrate") && !animator.IsInState("Happy")) SittingWave();
    }

    public override bool CanLookAround() => !IsWaving();

    public override void TurnToCamera() { }
}
