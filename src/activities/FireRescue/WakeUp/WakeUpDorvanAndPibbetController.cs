namespace Mobbi.FireRescue;

/// <summary>
/// Sends the firefighter from the bed and the pug down the slide when the alarm goes off. Whoever is closer to the slide goes first.
/// </summary>
sealed class WakeUpDorvanAndPibbetController(WakeUpFig pibbet, WakeUpFig dorvan, Transform slidePoint)
{
    public void FreakOut()
    {
        if (!pibbet.IsUpstairs || !dorvan.IsUpstairs)
        {
            pibbet.FreakOut();
            dorvan.FreakOut();
            return;
        }
        var (first, second) = GetClosestAndFurthest();
        first.FreakOut();
        second.FreakOutAfter(first);
    }

    public (WakeUpFig Closest, WakeUpFig Furthest) GetClosestAndFurthest() =>
        GetDistanceTo(dorvan) < GetDistanceTo(pibbet) ? (dorvan, pibbet) : (pibbet, dorvan);

    float GetDistanceTo(WakeUpFig figure) => Vector3.Distance(figure.Transform.Position, slidePoint.Position);
}
