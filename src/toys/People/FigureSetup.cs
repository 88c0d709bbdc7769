using Mobbi.Props;
using Mobbi.Tottle;

namespace Toybox.Toys.People;

/// <summary>
/// Extension methods that make models playable. They turn people and animals into figures that can be dragged, seated and fed, and objects
/// into props.
/// </summary>
public static class FigureSetup
{
    /// <summary>
    /// Turns a person or an animal into a figure that can be dragged, seated and fed. Adds its behaviour, voice, head movements and hands.
    /// An existing head component and existing hands are kept.
    /// </summary>
    /// <example section="Characters" seen="TrainSetGo/RailStation">`person.AddFigure&lt;T&gt;()`</example>
    public static T AddFigure<T>(this SceneObject person, Action<T>? configure = null) where T : MobbiTottle, new() =>
        person.AddWhileInactive(() =>
        {
            AddBodyControllers(person);
            person.AddHands();
            var figure = person.Add<T>(figure =>
            {
                figure.face = person.Get<TottleHumanFace>();
                configure?.Invoke(figure);
            });
            person.RestoreHoldPointScales();
            if (person.Get<ProceduralAnimation>()?.Voice is not null) person.Add<FigureSounds>();
            return figure;
        });

    static void AddBodyControllers(SceneObject person)
    {
        person.Add<BaseTottleAnimator>();
        if (person.Get<TottleHead>() is null) person.AddHeadController<TottleHead>();
        if (person.Require<RiggedModelRenderer>().RiggedModel.PrintedFace is not null) person.AddFaceController<TottleHumanFace>();
    }

    /// <summary>Turns an object into a prop that can be dragged, and held by figures.</summary>
    /// <typeparam name="TKind">Component that defines the kind of prop, such as <see cref="Drink"/> or <see cref="Balloon"/>.</typeparam>
    /// <param name="holdPosition">Hand or hands in which figures can hold the prop.</param>
    public static BaseProp AddProp<TKind>(this SceneObject sceneObject, HoldPosition holdPosition, Action<TKind>? configure = null)
        where TKind : Component, new() =>
        sceneObject.AddWhileInactive(() =>
        {
            var prop = sceneObject.Add<BaseProp>(prop => prop.holdPosition = holdPosition);
            sceneObject.Add(configure);
            return prop;
        });
}
