namespace Mobbi;

/// <summary>Somebody who finds himself a place when he has been put down: see <see cref="ElbowRoom"/>.</summary>
public interface IMakesRoom
{
    Transform Transform { get; }

    /// <summary>It stands on the floor, and neither a seat nor an errand keeps it in its place.</summary>
    bool StandsFree { get; }

    /// <summary>It will again, but laughs, waves or turns round just now. Others make room for it all the same.</summary>
    bool IsGesturing => false;

    /// <summary>A place, or the nearest one to that where fingers may put it.</summary>
    Vector3 Within(Vector3 place) => place;
}
