namespace Toybox.Toys;

// People and animals. Characters and Species list all of them.
public partial class Toy
{
    /// <summary>Small figure. Its animations are in <c>FigureMoves</c>.</summary>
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

    /// <summary>Round figure with slower movements. Its animations are in <c>AnimalMoves.Person</c>.</summary>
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

    /// <summary>Animal. Its animations are in <c>AnimalMoves.Animal</c>.</summary>
    /// <param name="species">Name from <c>Species</c>, such as "dog", "baby elephant", "t-rex" or "robot".</param>
    public static Toy Animal(string species)
    {
        string name = Species.NameOf(species);
        return Once(("Animal", name), () => CreateAnimal(name, AnimalMoves.Animal));
    }

    /// <summary>Animal with the triggers and parameters of a small figure, for animals that live among people.</summary>
    public static Toy AnimalFigure(string species)
    {
        string name = Species.NameOf(species);
        return Once(("Animal figure", name), () =>
            CreateAnimal(name, Species.Get(name).Has(Joint.ElbowRight) ? FigureMoves.Figure : FigureMoves.Quadruped));
    }

    /// <summary>Animal with a sad face.</summary>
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
            Sockets = AnimalSockets(model, isLong),
        };
    }

    /// <summary>Returns the hold sockets of an animal with hands, or the seat on the back of a long animal.</summary>
    static IReadOnlyList<Socket> AnimalSockets(RiggedModel model, bool isLong)
    {
        if (model.Has(Joint.HandRight)) return Hold.Spots;
        if (!isLong) return [];
        return [new(SocketKind.Seat, new(0, model.SeatHeight * model.UnitSize, -.05f), ParentJoint: Joint.Body)];
    }

    /// <summary>
    /// Returns the colliders of a standing figure: a capsule around the body, without the arms. If the head is far in front of the body, it
    /// has an additional box.
    /// </summary>
    static CollisionShape[] UprightCollider(RiggedModel model)
    {
        Bounds bounds = model.RestBounds;
        Bounds head = model.BoundsOf(Joint.Head);
        float radius = MathF.Min((bounds.Max.X - bounds.Min.X) * .42f, bounds.Max.Y * .4f);
        var rod = CollisionShape.Capsule(radius, bounds.Max.Y, new(0, bounds.Max.Y / 2, 0));
        return head.Centre.Z < radius / 2 ? [rod] : [rod, CollisionShape.Box(head.Max - head.Min, head.Centre)];
    }
}
