using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Toybox.Toys.People;

/// <summary>
/// Lets toys take part in play: persons become figures that can be carried, seated and fed, their seats become places for them, and things
/// become something to hold.
/// </summary>
public static class FigureSetup
{
    static readonly (string Spot, HoldPosition Hand)[] hands =
    [
        (Hold.LeftHand, HoldPosition.LeftHand), (Hold.RightHand, HoldPosition.RightHand), (Hold.BothHands, HoldPosition.BothHands),
    ];

    /// <summary>
    /// Gives a person, or an animal that lives among them, a will of its own, a voice, a head that looks around, and hands. A head
    /// and hands that are there already stay as they are.
    /// </summary>
    /// <example when="Meets people and animals" seen="TrainSetGo/RailStation">`person.WithFigure&lt;T&gt;()`</example>
    public static T WithFigure<T>(this SceneObject person, Action<T>? set = null) where T : MobbiTottle, new()
    {
        // Hands and figure look for each other when they are created.
        bool isActive = person.IsActive;
        person.IsActive = false;
        person.Add<BaseTottleAnimator>();
        if (person.Get<TottleHead>() is null) person.WithHead<TottleHead>();
        if (person.Require<RiggedModelRenderer>().RiggedModel.PrintedFace is not null) person.WithFace<TottleHumanFace>();
        foreach (var (spot, hand) in hands)
            if (person.Find(spot) is { } place && place.Get<PropHoldPoint>() is null)
                place.Add<PropHoldPoint>(point => point.holdPosition = hand);
        var figure = person.Add<T>(figure =>
        {
            figure.face = person.Get<TottleHumanFace>();
            set?.Invoke(figure);
        });
        foreach (var hand in person.GetAllBelow<PropHoldPoint>(inactive: true)) hand.Transform.KeepSizes();
        if (person.Get<ProceduralAnimation>()?.Voice is not null) person.Add<FigureSounds>();
        person.IsActive = isActive;
        return figure;
    }

    /// <summary>A place to hold a guitar as one plays it: before the belly, with the neck up to one side.</summary>
    public static PropHoldPoint WithGuitarGrip(this SceneObject person)
    {
        var across = Quaternion.Inverse(Angle.Euler(0, 180, -90));
        var grip = person.Require(Hold.Belly).AddChild("Guitar", new Vector3(.1f, .1f, .3f) + Vector3.Transform(new(0, -.55f, 0), across));
        grip.Transform.LocalRotation = across;
        grip.Transform.KeepSizes();
        return grip.Add<PropHoldPoint>(static hands => hands.holdPosition = HoldPosition.BothHands);
    }

    /// <summary>Makes places for figures or things of all spots of a kind. Whoever comes to a seat sits down.</summary>
    public static List<AttachPoint> Points(this SceneObject toy, SocketKind kind = SocketKind.Seat) =>
        [.. toy.GetAllBelow<SocketMarker>(inactive: true).Where(mark => mark.Kind == kind)
            .Select(mark => mark.Add<AttachPoint>(point =>
            {
                point.shouldTriggerSit = kind == SocketKind.Seat;
                point.Transform.KeepSizes();
            }))];

    /// <summary>
    /// Whoever or whatever is put in this place stays as large as before, however large the toy is that it belongs to. Hands and seats are
    /// so by themselves.
    /// </summary>
    public static void KeepSizes(this Transform target) => target.LocalScale *= new Vector3(target.Unit) / target.Scale;

    /// <summary>Makes something to drag about, and to hold.</summary>
    /// <typeparam name="TKind">What sort of thing it is: food, a <see cref="Drink"/>, a <see cref="Balloon"/> …</typeparam>
    /// <param name="fits">The hands that can hold it.</param>
    public static BaseProp WithProp<TKind>(this SceneObject sceneObject, HoldPosition fits, Action<TKind>? set = null)
        where TKind : Component, new()
    {
        bool isActive = sceneObject.IsActive;
        sceneObject.IsActive = false;
        var prop = sceneObject.Add<BaseProp>(prop => prop.holdPosition = fits);
        sceneObject.Add(set);
        sceneObject.IsActive = isActive;
        return prop;
    }
}
