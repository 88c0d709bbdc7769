namespace Mobbi.SummerAdventure;

/// <summary>Attach points reserved for a conga dancer that is on its way there.</summary>
sealed class PointReservations(CongaAnimal dancer)
{
    readonly List<AttachPoint> points = [];

    public void Add(AttachPoint point)
    {
        point.ReserveFor(dancer);
        points.Add(point);
    }

    public void Cancel(AttachPoint point)
    {
        point.CancelReservationFor(dancer);
        points.Remove(point);
    }

    public void CancelAll()
    {
        foreach (var point in points) point.CancelReservationFor(dancer);
        points.Clear();
    }
}
