namespace Mobbi.DoctorDoctor;

/// <summary>Doctor who comes in after the height check, and pushes the height chart off-screen.</summary>
sealed class CheckupDoctor : DoctorFigure
{
    /// <summary>Off-screen position to which the doctor walks when leaving. Placed beyond the left edge of the screen before use.</summary>
    public Transform exitPoint = null!;

    public void EnterScene(Transform pushingPosition, Transform chart) =>
        StartTask(task => PushOffHeightMeasurement(task, pushingPosition, chart));

    IEnumerator<Wait> PushOffHeightMeasurement(FigureTask task, Transform pushingPosition, Transform chart)
    {
        yield return task.WaitUntilReady();
        animator.LiftArms(0);
        yield return task.Seek(pushingPosition, stoppingDistance: .2f);
        chart.Parent = Transform;
        chart.LocalEulerAngles = new(0, 90, 0);
        exitPoint.Position = CheckupSceneController.Room.screenLeftPosition.Position with { Z = Transform.Position.Z };
        animator.LiftArms(.5f);
        yield return task.Seek(exitPoint, stoppingDistance: .2f);
        NextFrame(() => CanvasPictures.Hide([chart, this]));
    }
}
