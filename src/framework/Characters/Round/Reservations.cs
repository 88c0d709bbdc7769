namespace Mobbi;

/// <summary>
/// Resources reserved for a character, such as a seat, a place in a queue or a busy flag. Each one has a callback that releases it.
/// </summary>
public sealed class Reservations
{
    readonly List<(object Resource, Action Release)> reservations = [];

    public bool IsReserved(object resource) => reservations.Exists(reservation => reservation.Resource.Equals(resource));

    /// <summary>Reserves a resource for the character. Does nothing if the character has already reserved it.</summary>
    /// <param name="release">Callback that releases the resource.</param>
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

    /// <summary>Releases all resources reserved for the character, in reverse order.</summary>
    public void ReleaseAll()
    {
        while (reservations.Count > 0) Release(reservations[^1].Resource);
    }
}
