namespace Mobbi;

/// <summary>Somebody who makes room for others: see <see cref="ElbowRoom"/>.</summary>
public interface IMakesRoom
{
    Transform Transform { get; }

    /// <summary>It stands on the floor, and neither a seat nor an errand keeps it in its place.</summary>
    bool StandsFree { get; }

    /// <summary>How broad it is beside most others.</summary>
    float Breadth => 1;
}
