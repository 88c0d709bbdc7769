namespace Toybox.Playthroughs;

/// <summary>Results of repeated hit tests on the visible parts of an object.</summary>
abstract class HitAreaRecord
{
    /// <summary>Name of the object that wrongly receives the touches instead. Null if there is no fault.</summary>
    public string? WrongReceiver { get; protected set; }

    /// <summary>Records the result of a hit test.</summary>
    /// <param name="receiver">Name of the other object that receives the touches, or null if the object receives them itself.</param>
    public abstract void Add(string? receiver);
}
