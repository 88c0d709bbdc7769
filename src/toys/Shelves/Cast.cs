namespace Toybox.Toys;

// Factory methods for people and animals. Characters lists all people, and AnimalCatalogue lists all animals.
public partial record Toy
{
    /// <summary>Returns a small figure of a person. The animations are in <c>FigureControllers</c>.</summary>
    public static Toy Person(Appearance appearance) =>
        GetOrBuild(appearance, () =>
        {
            var controller = appearance.WheelchairColour is null ? FigureControllers.Figure : WheelchairControllers.Figure;
            return CreatePerson(appearance, People.FigureBuilder.Build(appearance), controller);
        });

    /// <summary>
    /// Returns a round person: a large figure with a wide body and slow movements. The animations are in <c>AnimalControllers.Person</c>.
    /// </summary>
    public static Toy RoundPerson(Appearance appearance) =>
        GetOrBuild(("Round", appearance), () => CreatePerson(appearance, RoundFigureBuilder.Build(appearance), AnimalControllers.Person));

    static Toy CreatePerson(Appearance appearance, RiggedModel model, AnimatorController controller) => new()
    {
        Name = appearance.Name,
        RiggedModel = model,
        Controller = controller,
        HasProceduralAnimation = true,
        Voice = Voice.ForAppearance(appearance),
        CollisionShapes = CastColliders.CreateUpright(model),
        Sockets = HoldSockets.All,
    };

    /// <summary>Returns an animal of the given species. The animations are in <c>AnimalControllers.Animal</c>.</summary>
    /// <param name="species">Name from <c>AnimalCatalogue</c>, such as "dog", "baby elephant", "t-rex" or "robot".</param>
    public static Toy Animal(string species)
    {
        string name = AnimalNames.Resolve(species);
        return GetOrBuild(("Animal", name), () => CreateAnimal(name, AnimalControllers.Animal));
    }

    /// <summary>
    /// Returns an animal with the same animator triggers and parameters as a small figure, so that scenes can animate both alike.
    /// </summary>
    public static Toy AnimalFigure(string species)
    {
        string name = AnimalNames.Resolve(species);
        return GetOrBuild(("Animal figure", name), () =>
        {
            bool hasArms = AnimalCatalogue.GetModel(name).HasJoint(Joint.ElbowRight);
            return CreateAnimal(name, hasArms ? FigureControllers.Figure : FigureControllers.Quadruped);
        });
    }

    /// <summary>Returns an animal with a sad face.</summary>
    public static Toy SadAnimal(string species)
    {
        string name = AnimalNames.Resolve(species);
        return GetOrBuild(("Sad animal", name), () => CreateAnimal(name, AnimalControllers.Animal, AnimalCatalogue.GetSadModel(name)));
    }

    static Toy CreateAnimal(string species, AnimatorController controller, RiggedModel? customModel = null)
    {
        var model = customModel ?? AnimalCatalogue.GetModel(species);
        bool isLong = CastColliders.IsLong(model);
        return new()
        {
            Name = species,
            RiggedModel = model,
            Controller = controller,
            HasProceduralAnimation = true,
            Voice = Voice.ForAnimal(species),
            CollisionShapes = isLong ? [CastColliders.CreateBox(model.RestBounds)] : CastColliders.CreateUpright(model),
            Sockets = CreateAnimalSockets(model, isLong),
        };
    }

    /// <summary>Creates the hold sockets of an animal with hands, or the socket for a rider on the back of a long animal.</summary>
    static IReadOnlyList<Socket> CreateAnimalSockets(RiggedModel model, bool isLong)
    {
        if (model.HasJoint(Joint.HandRight)) return HoldSockets.All;
        if (!isLong) return [];
        return [new(SocketKind.Seat, new(0, model.SeatHeight * model.UnitSize, -.05f), ParentJoint: Joint.Body)];
    }
}
