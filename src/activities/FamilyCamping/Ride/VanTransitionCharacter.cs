namespace Mobbi.FamilyCamping;

/// <summary>Driver or passenger of the van on the drive to the camp, who reacts to the van's movements.</summary>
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
        // Makes the driver return to the steering wheel after a wave.
        animator.SetBool("isDriving", true);
    }

    public void WaveSit() => animator.SetTrigger(waveAnimatorStateHash);

    public void Giggles() => ShowExpression(HumanExpression.Laughing2);

    public void ExcitedReaction() => ShowExpression(HumanExpression.Excited);

    public void OhReaction() => ShowExpression(HumanExpression.Surprised);

    public void RainbowReaction()
    {
        ShowExpression(HumanExpression.Excited);
        After(1, () => ShowExpression(HumanExpression.Smiling));
    }

    /// <summary>Returns whether the figure can look around. The driver looks ahead, except during a reaction.</summary>
    public override bool CanLookAround() => !isDriver || ObjectOfInterest.IsAlive();

    void ShowExpression(Vector3 expression)
    {
        ExpressionChange(expression, seconds: 1);
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 1, overrideCurrent: true);
    }
}
