namespace Mobbi.DoctorDoctor;

/// <summary>Comes in when the patient is measured, and pushes the chart away.</summary>
sealed class CheckupDoctor : DoctorFigure
{
    /// <summary>Is moved to where she leaves the picture.</summary>
    public Transform exitPoint = null!;

    public void EnterScene(Transform pushingPosition, Transform chart) =>
        Do(errand => PushOffHeightMeasurement(errand, pushingPosition, chart));

    IEnumerator<Wait> PushOffHeightMeasurement(FigureTask errand, Transform pushingPosition, Transform chart)
    {
        yield return errand.Idle();
        animator.LiftArms(0);
        yield return errand.Seek(pushingPosition, .2f);
        chart.Parent = Transform;
        chart.LocalAngles = new(0, 90, 0);
        exitPoint.Position = CheckupSceneController.Room.screenLeftPosition.Position with { Z = Transform.Position.Z };
        animator.LiftArms(.5f);
        yield return errand.Seek(exitPoint, .2f);
        NextFrame(() => CanvasPictures.Hide([chart, this]));
    }
}
