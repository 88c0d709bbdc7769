namespace Mobbi.Treehouse;

/// <summary>Creates the figures around the campfire.</summary>
static class Campers
{
    static readonly (Appearance Appearance, Vector3 Position, float Yaw)[] people =
    [
        (Characters.Grandmother, new(-1.95f, 0, -.85f), 150),
        (Characters.Niva, new(-3.95f, 0, -.6f), 125),
        (Characters.Otto, new(.85f, 0, -.85f), 212),
        (Characters.Ravi, new(1.65f, 0, -.9f), 225),
    ];

    /// <summary>Adds the figures around the campfire, starting with the grandmother.</summary>
    public static Tottle_TH[] AddTo(EatScene scene)
    {
        Tottle_TH[] figures = [.. people.Select(person => AddPerson(scene, person.Appearance, person.Position, person.Yaw))];
        figures[0].TottleType = Tottle_TH.FigType.Adult;
        return figures;
    }

    static Tottle_TH AddPerson(EatScene scene, Appearance appearance, Vector3 position, float yaw)
    {
        var body = scene.Add(Toy.Person(appearance), position, yaw);
        body.Require<Animator>().Controller = CampAnimators.Listener;
        var guitarGrip = body.AddGuitarGrip();
        var figure = body.AddFigure<Tottle_TH>(newFigure => newFigure.guitarHoldPoint = guitarGrip);
        // Figures fall even from this small height, so that they land on whatever is below them.
        figure.dragHengHeight = .1f;
        figure.slideReachPoint = scene.AddMarker("Slide entry position", new(3.25f, 0, .35f));
        return figure;
    }

    /// <summary>Adds the grandmother's stool.</summary>
    /// <param name="figures">Figures around the campfire, starting with the grandmother.</param>
    public static void AddStool(EatScene scene, List<Tottle_TH> figures)
    {
        Vector3 position = new(-1.9f, 0, -.3f);
        scene.Add(Toy.Stool(new(0x4E9C8F)), position).DisableColliders();
        var seat = scene.AddAttachPoint<AttachPoint>("Stool", position.Add(y: .46f), yaw: 150);
        seat.attachedItem = figures[0];
        foreach (var figure in figures) figure.AddAttachPoint(seat);
    }
}
