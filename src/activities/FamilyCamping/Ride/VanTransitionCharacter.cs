namespace Mobbi.FamilyCamping;

/// <summary>Somebody who rides in the van, and makes faces at what it does.</summary>
public sealed class VanTransitionCharacter : Human
{
    public bool isDriver;

    public void SetupCharacter(bool isDriver)
    {
        this.isDriver = isDriver;
        if (!isDriver) SetSitPoseActive(true);
    }

    public void StartDriving()
    {
        if (!isDriver) return;
        animator.SetTrigger("startDriving");
        // Back to the wheel after a wave.
        animator.SetBool("isDriving", true);
    }

    public void WaveSit() => animator.SetTrigger(waveAnimatorStateHash);

    public void Giggles() => React(HumanExpression.Laughing2);

    public void ExcitedReaction() => React(HumanExpression.Excited);

    public void OhReaction() => React(HumanExpression.Surprised);

    public void RainbowReaction()
    {
        React(HumanExpression.Excited);
        After(1, () => React(HumanExpression.Smiling));
    }

    /// <summary>The driver keeps her eyes on the road.</summary>
    public override bool CanLookAround() => !isDriver;

    void React(Vector3 expression)
    {
        ExpressionChange(expression, 1);
        SetTemporaryObjectOfInterest(Camera.For(this).Transform, 1, overrideCurrent: true);
    }
}
