namespace Mobbi.PlayHouse;

/// <summary>Base class for spots in the bathroom that one character at a time can use, such as the sink or the bathtub.</summary>
abstract class BathroomSpot(BathroomSpotType type) : Component
{
    public BathroomController room = null!;

    /// <summary>Maximum distance from which a character comes when the player taps the spot, in units.</summary>
    public float BeckonProximity = 2;

    /// <summary>Point in front of the spot, where characters walk to before they use it.</summary>
    public Transform TravelPoint = null!;

    /// <summary>Point above <see cref="TravelPoint"/> that sets the height of a character's hop onto the spot.</summary>
    public Transform JumpPoint = null!;

    /// <summary>Snap peg that holds the character using the spot.</summary>
    public BaseSnapPeg OccupyPeg = null!;

    public BathroomSpotType Type => type;

    /// <summary>Character that is using the spot or on its way there, or null.</summary>
    public BathroomCharacter? Occupant { get; private set; }

    /// <summary>
    /// Character on the spot's snap peg, even if the player has put it there. If the peg is free, the <see cref="Occupant"/>, who may still
    /// be on the way, or null.
    /// </summary>
    public BathroomCharacter? User => OccupyPeg.AttachedItem as BathroomCharacter ?? Occupant;

    public bool IsOccupied => User is not null;

    /// <summary>Whether the spot is free, and no other character is on the way there.</summary>
    public bool IsFreeFor(BathroomCharacter character) =>
        OccupyPeg.AttachedItem is null && (Occupant is null || Occupant == character);

    public void SetOccupant(BathroomCharacter figure) => Occupant = figure;

    public void RemoveOccupant() => Occupant = null;

    public bool WithinProximity(Transform target) => Vector3.Distance(target.Position, Transform.Position) <= BeckonProximity;

    /// <summary>Makes the spot wobble, to prompt the player to tap it.</summary>
    public virtual void Signal() => Transform.PunchScale(.12f * Transform.LocalScale, seconds: .8f, vibrato: 5);
}
