namespace Mobbi.Farm;

/// <summary>Manages the grazing spots in the field behind the fence. Each spot is for one sheep at a time.</summary>
sealed class GrazingSpots(SecondaryCharacterController field)
{
    readonly Dictionary<SecondarySheep, Transform> reserved = [];

    /// <summary>Reserves a free grazing spot for a sheep. Returns null if all spots are taken.</summary>
    public Transform? TryReserve(SecondarySheep sheep)
    {
        var freeSpot = field.eatingPositions.Except(reserved.Values).FirstOrDefault();
        if (freeSpot is not null) reserved[sheep] = freeSpot;
        return freeSpot;
    }

    /// <summary>Frees the grazing spot reserved by a sheep, if any.</summary>
    public void Release(SecondarySheep sheep) => reserved.Remove(sheep);
}
