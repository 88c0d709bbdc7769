namespace Mobbi;

/// <summary>
/// Resources that are reserved for a character, such as a seat, a position in a queue or a busy flag. Each resource has an action that
/// releases it.
/// </summary>
public sealed class Reservations
{
    readonly List<(object Resource, Action Release)> reservations = [];

    public bool IsReserved(object resource) => reservations.Exists(reservation => reservation.Resource.Equals(resource));

    /// <summary>Reserves a resource for the character. Has no effect if it is already reserved.</summary>
    /// <param name="release">Called when the resource is released.</param>
    public void Reserve(object resource, Action release)
    {
        if (!IsReserved(resource)) reservations.Add((resource, release));
    }

    public void Release(object resource)
    {
        int index = reservations.FindIndex(reservation => reservation.Resource.Equals(resource));
        if (index < 0) return;
        var release = reservations[index].Release;
        reservations.RemoveAt(index);
        release();
    }

    /// <summary>Releases all resources that are reserved for the character, in reverse order.</summary>
    public void ReleaseAll()
    {
        while (reservations.Count > 0) Release(reservations[^1].Resource);
    }
}
