namespace Mobbi.PlayHouse;

/// <summary>Base class for the spots of the bathroom. A spot has room for one character.</summary>
abstract class BathroomSpot(BathroomSpotType type) : Component
{
    public BathroomController room = null!;

    /// <summary>Distance within which a character responds to a tap on the spot, in units.</summary>
    public float BeckonProximity = 2;

    /// <summary>Point in front of the spot, to which characters walk.</summary>
    public Transform TravelPoint = null!;

    /// <summary>Point above <see cref="TravelPoint"/>. The distance between both is the height of a hop onto the spot.</summary>
    public Transform JumpPoint = null!;

    /// <summary>Peg on which a character sits or stands while using the spot.</summary>
    public BaseSnapPeg OccupyPeg = null!;

    public BathroomSpotType Type => type;

    /// <summary>The character that has walked or hopped here or is on its way, or null.</summary>
    public BathroomCharacter? Occupant { get; private set; }

    /// <summary>The character on the peg, even if the player put it there. Otherwise the <see cref="Occupant"/>, or null.</summary>
    public BathroomCharacter? Visitor => OccupyPeg.AttachedItem as BathroomCharacter ?? Occupant;

    public bool IsOccupied => Visitor is not null;

    public void SetOccupant(BathroomCharacter figure) => Occupant = figure;

    public void RemoveOccupant() => Occupant = null;

    public bool WithinProximity(Transform target) => Vector3.Distance(target.Position, Transform.Position) <= BeckonProximity;

    /// <summary>Draws the player's attention to the spot with an animation.</summary>
    public virtual void Signal() => Transform.PunchScale(.12f * Transform.LocalScale, .8f, 5);
}
