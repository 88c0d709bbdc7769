using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Toybox.Toys.People;

/// <summary>
/// Extension methods that prepare objects for play. They turn people into figures that can be dragged, seated and fed, seats into attach
/// points, and objects into props.
/// </summary>
public static class FigureSetup
{
    static readonly (string SocketName, HoldPosition HoldPosition)[] hands =
    [
        (HoldSockets.LeftHand, HoldPosition.LeftHand), (HoldSockets.RightHand, HoldPosition.RightHand),
        (HoldSockets.BothHands, HoldPosition.BothHands),
    ];

    /// <summary>
    /// Turns a person or an animal into a figure: adds its behaviour, a voice, a head that looks around, and hands. Keeps a head component
    /// and hands that already exist.
    /// </summary>
    /// <example section="Characters" seen="TrainSetGo/RailStation">`person.AddFigure&lt;T&gt;()`</example>
    public static T AddFigure<T>(this SceneObject person, Action<T>? configure = null) where T : MobbiTottle, new() =>
        person.AddWhileInactive(() =>
        {
            AddBodyControllers(person);
            AddHands(person);
            var figure = person.Add<T>(figure =>
            {
                figure.face = person.Get<TottleHumanFace>();
                configure?.Invoke(figure);
            });
            RestoreHoldPointScales(person);
            if (person.Get<ProceduralAnimation>()?.Voice is not null) person.Add<FigureSounds>();
            return figure;
        });

    static void AddBodyControllers(SceneObject person)
    {
        person.Add<BaseTottleAnimator>();
        if (person.Get<TottleHead>() is null) person.AddHeadController<TottleHead>();
        if (person.Require<RiggedModelRenderer>().RiggedModel.PrintedFace is not null) person.AddFaceController<TottleHumanFace>();
    }

    static void AddHands(SceneObject person)
    {
        foreach (var (socketName, holdPosition) in hands)
            if (person.Find(socketName) is { } socket && socket.Get<PropHoldPoint>() is null)
                socket.Add<PropHoldPoint>(point => point.holdPosition = holdPosition);
    }

    static void RestoreHoldPointScales(SceneObject person)
    {
        foreach (var holdPoint in person.GetAllInChildren<PropHoldPoint>(includeInactive: true)) holdPoint.Transform.RestoreUnitScale();
    }

    /// <summary>
    /// Adds the hold point at which a figure plays a guitar: in front of the belly, with the guitar's neck pointing up to one side.
    /// </summary>
    public static PropHoldPoint AddGuitarGrip(this SceneObject person)
    {
        var rotation = Quaternion.Inverse(Angle.Euler(0, 180, -90));
        var bellyOffset = new Vector3(.1f, .1f, .3f);
        var neckOffset = Vector3.Transform(new(0, -.55f, 0), rotation);
        var grip = person.Require(HoldSockets.Belly).AddChild("Guitar", bellyOffset + neckOffset);
        grip.Transform.LocalRotation = rotation;
        grip.Transform.RestoreUnitScale();
        return grip.Add<PropHoldPoint>(static hands => hands.holdPosition = HoldPosition.BothHands);
    }

    /// <summary>
    /// Adds an attach point to each socket of a kind, and returns the attach points. On attach points for seats, figures sit down.
    /// </summary>
    public static List<AttachPoint> AddAttachPoints(this SceneObject toy, SocketKind kind = SocketKind.Seat)
    {
        var markers = toy.GetAllInChildren<SocketMarker>(includeInactive: true).Where(marker => marker.Kind == kind);
        return [.. markers.Select(AddAttachPoint)];

        AttachPoint AddAttachPoint(SocketMarker marker) => marker.Add<AttachPoint>(point =>
        {
            point.shouldTriggerSit = kind == SocketKind.Seat;
            point.Transform.RestoreUnitScale();
        });
    }

    /// <summary>
    /// Cancels the scale that a transform inherits from its parents, so that attached objects keep their size. Hands and seats already keep
    /// the size of attached objects.
    /// </summary>
    public static void RestoreUnitScale(this Transform target) => target.LocalScale *= new Vector3(target.UnitScale) / target.Scale;

    /// <summary>Turns an object into a prop that can be dragged and held.</summary>
    /// <typeparam name="TKind">Component for the kind of prop, such as <see cref="Drink"/> or <see cref="Balloon"/>.</typeparam>
    /// <param name="holdPosition">Hands in which figures can hold the prop.</param>
    public static BaseProp AddProp<TKind>(this SceneObject sceneObject, HoldPosition holdPosition, Action<TKind>? configure = null)
        where TKind : Component, new() =>
        sceneObject.AddWhileInactive(() =>
        {
            var prop = sceneObject.Add<BaseProp>(prop => prop.holdPosition = holdPosition);
            sceneObject.Add(configure);
            return prop;
        });
}
