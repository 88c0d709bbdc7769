namespace Mobbi;

/// <summary>Somebody who walks about and uses things.</summary>
public abstract class ComplexCharacter : Component
{
    /// <summary>Walks to where its floor mark is, turns as that is turned, and then tells the station.</summary>
    public abstract void GoToStation(Station station);
}
