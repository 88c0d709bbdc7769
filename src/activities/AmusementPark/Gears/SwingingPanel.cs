namespace Mobbi.AmusementPark;

/// <summary>Panel that slides into view from off-screen with a swing, such as the board or the tray of the gear puzzle.</summary>
/// <param name="panel">Panel, which must be in its rest position.</param>
/// <param name="hiddenOffset">Offset from the rest position to the off-screen position.</param>
/// <param name="overshoot">Amplitude of the swing: maximum deviation from a straight path.</param>
sealed class SwingingPanel(Transform panel, Vector3 hiddenOffset, Vector3 overshoot)
{
    readonly Vector3 restPosition = panel.LocalPosition;

    public bool IsAtRest => Vector3.DistanceSquared(panel.LocalPosition, restPosition) < 1e-10f;

    Vector3 HiddenPosition => restPosition + hiddenOffset;

    public void MoveOutOfView() => panel.LocalPosition = HiddenPosition;

    public IEnumerator<Wait> SwingIntoView()
    {
        const float Seconds = .8f;
        yield return Wait.Over(Seconds, progress => panel.LocalPosition =
            Vector3.Lerp(HiddenPosition, restPosition, progress) + overshoot * MathF.Sin(2 * MathF.PI * progress));
        panel.LocalPosition = restPosition;
    }
}
