namespace Mobbi.DoctorDoctor;

/// <summary>
/// Component for the doctor who listens to the patients' hearts. Her right arm is lifted, because it holds the stethoscope.
/// </summary>
sealed class HeartbeatDoctor : HeartbeatFig
{
    public void Init()
    {
        AppearAt(OriginalPosition.Position);
        Transform.Rotation = OriginalPosition.Rotation;
    }

    public void Greet(Transform wayIn, HeartbeatFig child) => Do(task => GreetChild(task, wayIn, child));

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetRightArmLiftAmount(.5f);
    }

    IEnumerator<Wait> GreetChild(FigureTask task, Transform wayIn, HeartbeatFig child)
    {
        yield return task.TurnTo(wayIn);
        WaveAt(child.HeadTransform);
    }
}
