namespace Toybox.Toys;

// People and animals. Folk and Species list who there is.
public partial class Toy
{
    /// <summary>The small figure. <c>FigureMoves</c> has all that it can do.</summary>
    public static Toy Person(Look look) => Once(look, () =>
    {
        var puppet = People.Figure.Build(look);
        return new()
        {
            Name = look.Name, Puppet = puppet, Moves = look.Wheelchair is null ? FigureMoves.Figure : WheelchairMoves.Figure,
            IsAlive = true, Voice = Voice.Of(look), Solids = Upright(puppet), Spots = Hold.Spots,
        };
    });

    /// <summary>An older person, round and slower to turn. <c>AnimalMoves.Person</c> has all that it can do.</summary>
    public static Toy RoundPerson(Look look) => Once(("Round", look), () =>
    {
        var puppet = RoundFigure.Build(look);
        return new()
        {
            Name = look.Name, Puppet = puppet, Moves = AnimalMoves.Person, IsAlive = true, Voice = Voice.Of(look),
            Solids = Upright(puppet), Spots = Hold.Spots,
        };
    });

    /// <param name="species">"dog", "puppy", "baby elephant", "t-rex", "robot" … <c>Species</c> lists them all.</param>
    public static Toy Animal(string species)
    {
        string name = Species.NameOf(species);
        return Once(("Animal", name), () => Beast(name, AnimalMoves.Animal));
    }

    /// <summary>An animal that lives among the figures and is spoken to like them, with the same names for all it does.</summary>
    public static Toy AnimalFigure(string species)
    {
        string name = Species.NameOf(species);
        return Once(("Animal figure", name), () =>
            Beast(name, Species.Get(name).Has(Joint.ElbowRight) ? FigureMoves.Figure : FigureMoves.FourLegged));
    }

    /// <summary>The same with a long face.</summary>
    public static Toy SadAnimal(string species)
    {
        string name = Species.NameOf(species);
        return Once(("Sad animal", name), () => Beast(name, AnimalMoves.Animal, Species.GetSad(name)));
    }

    static Toy Beast(string species, AnimatorController moves, Puppet? body = null)
    {
        var puppet = body ?? Species.Get(species);
        var room = puppet.AtRest;
        bool isLong = room.High.Z - room.Low.Z > room.High.Y * .8f;
        return new()
        {
            Name = species, Puppet = puppet, Moves = moves, IsAlive = true, Voice = Voice.OfAnimal(species),
            Solids = isLong ? [Solid.Box(room.High - room.Low, room.Centre)] : Upright(puppet),
            Spots = puppet.Has(Joint.HandRight) ? Hold.Spots : isLong ? [new(SpotKind.Seat,
                new(0, puppet.SeatHeight * puppet.Measure, -.05f), On: Joint.Body)] : [],
        };
    }

    /// <summary>Around somebody who stands, without the arms. A llama holds its head out before that.</summary>
    static Solid[] Upright(Puppet toy)
    {
        Bounds room = toy.AtRest, head = toy.RoomOf(Joint.Head);
        float radius = MathF.Min((room.High.X - room.Low.X) * .42f, room.High.Y * .4f);
        var rod = Solid.Capsule(radius, room.High.Y, new(0, room.High.Y / 2, 0));
        return head.Centre.Z < radius / 2 ? [rod] : [rod, Solid.Box(head.High - head.Low, head.Centre)];
    }
}
