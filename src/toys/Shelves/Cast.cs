namespace Toybox.Toys;

// People and animals. Folk and Species list who there is.
public partial class Toy
{
    /// <summary>The small figure. <c>FigureMoves</c> has all that it can do.</summary>
    public static Toy Person(Appearance appearance) => Once(appearance, () =>
    {
        var model = People.FigureBuilder.Build(appearance);
        return new()
        {
            Name = appearance.Name, Puppet = model, Controller = appearance.Wheelchair is null
                ? FigureMoves.Figure : WheelchairMoves.Figure,
            HasProceduralAnimation = true, Voice = Voice.Of(appearance), CollisionShapes = UprightCollider(model), Sockets = Hold.Spots,
        };
    });

    /// <summary>An older person, round and slower to turn. <c>AnimalMoves.Person</c> has all that it can do.</summary>
    public static Toy RoundPerson(Appearance appearance) => Once(("Round", appearance), () =>
    {
        var model = RoundFigureBuilder.Build(appearance);
        return new()
        {
            Name = appearance.Name, Puppet = model, Controller = AnimalMoves.Person, HasProceduralAnimation = true,
            Voice = Voice.Of(appearance),
            CollisionShapes = UprightCollider(model), Sockets = Hold.Spots,
        };
    });

    /// <param name="species">"dog", "puppy", "baby elephant", "t-rex", "robot" … <c>Species</c> lists them all.</param>
    public static Toy Animal(string species)
    {
        string name = Species.NameOf(species);
        return Once(("Animal", name), () => CreateAnimal(name, AnimalMoves.Animal));
    }

    /// <summary>An animal that lives among the figures and is spoken to like them, with the same names for all it does.</summary>
    public static Toy AnimalFigure(string species)
    {
        string name = Species.NameOf(species);
        return Once(("Animal figure", name), () =>
            CreateAnimal(name, Species.Get(name).Has(Joint.ElbowRight) ? FigureMoves.Figure : FigureMoves.Quadruped));
    }

    /// <summary>The same with a long face.</summary>
    public static Toy SadAnimal(string species)
    {
        string name = Species.NameOf(species);
        return Once(("Sad animal", name), () => CreateAnimal(name, AnimalMoves.Animal, Species.GetSad(name)));
    }

    static Toy CreateAnimal(string species, AnimatorController moves, RiggedModel? body = null)
    {
        var model = body ?? Species.Get(species);
        var bounds = model.RestBounds;
        bool isLong = bounds.Max.Z - bounds.Min.Z > bounds.Max.Y * .8f;
        return new()
        {
            Name = species, Puppet = model, Controller = moves, HasProceduralAnimation = true, Voice = Voice.OfAnimal(species),
            CollisionShapes = isLong ? [CollisionShape.Box(bounds.Max - bounds.Min, bounds.Centre)] : UprightCollider(model),
            Sockets = model.Has(Joint.HandRight) ? Hold.Spots : isLong ? [new(SocketKind.Seat,
                new(0, model.SeatHeight * model.UnitSize, -.05f), ParentJoint: Joint.Body)] : [],
        };
    }

    /// <summary>Around somebody who stands, without the arms. A llama holds its head out before that.</summary>
    static CollisionShape[] UprightCollider(RiggedModel model)
    {
        Bounds bounds = model.RestBounds;
        Bounds head = model.BoundsOf(Joint.Head);
        float radius = MathF.Min((bounds.Max.X - bounds.Min.X) * .42f, bounds.Max.Y * .4f);
        var rod = CollisionShape.Capsule(radius, bounds.Max.Y, new(0, bounds.Max.Y / 2, 0));
        return head.Centre.Z < radius / 2 ? [rod] : [rod, CollisionShape.Box(head.Max - head.Min, head.Centre)];
    }
}
