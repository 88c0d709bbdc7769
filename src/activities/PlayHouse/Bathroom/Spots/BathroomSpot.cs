namespace Mobbi.PlayHouse;

/// <summary>A place in the bathroom that takes one figure.</summary>
abstract class BathroomSpot(BathroomSpotType type) : Component
{
    public BathroomController room = null!;

    /// <summary>Whoever is no further away than this comes when the spot is tapped.</summary>
    public float BeckonProximity = 2;

    /// <summary>Where a figure walks to, and a point as high above that as a hop onto the spot goes.⧉2</summary>
    public Transform TravelPoint = null!;
    public Transform JumpPoint = null!;

    public BaseSnapPeg OccupyPeg = null!;

    public BathroomSpotType Type => type;

    /// <summary>Who has walked or hopped here, or is on the way.</summary>
    public BathroomCharacter? Occupant { get; private set; }

    /// <summary>Who is on its peg, however he came there, or else its occupant.</summary>
    public BathroomCharacter? Visitor => OccupyPeg.AttachedItem as BathroomCharacter ?? Occupant;

    public bool IsOccupied => Visitor is not null;

    public void SetOccupant(BathroomCharacter figure) => Occupant = figure;

    public void RemoveOccupant() => Occupant = null;

    public bool WithinProximity(Transform target) => Vector3.Distance(target.Position, Transform.Position) <= BeckonProximity;

    /// <summary>Asks to be used. Some drops alone would hardly be noticed.</summary>
    public virtual void Signal() => Transform.PunchScale(.12f * Transform.LocalScale, .8f, 5);
}
