namespace Toybox.Toys.Motion;

/// <summary>Extension methods that play animations on scene objects, or make the objects respond to taps.</summary>
public static class AnimationExtensions
{
    /// <summary>
    /// Plays an animation of an object by its trigger: <c>carrot.TriggerAnimation("Wobble")</c>. Adds an animator with the animations of
    /// <see cref="ObjectControllers.Default"/> if the object has none.
    /// </summary>
    public static Animator TriggerAnimation(this SceneObject sceneObject, string movement)
    {
        var animator = sceneObject.Get<Animator>()
            ?? sceneObject.Add<Animator>(animator => animator.Controller = ObjectControllers.Default);
        animator.SetTrigger(movement);
        return animator;
    }

    /// <summary>
    /// Makes a toy respond to a tap with a sound and an animation: <c>Add(Toy.Tree()).AddTapResponse("sfx_leaves_rustle")</c>.
    /// </summary>
    /// <param name="movement">Trigger of the animation, or null for the default animation.</param>
    /// <example section="Touch reactions" seen="Farm/Bath">`toy.AddTapResponse("sfx_wood_knock")`</example>
    public static TapResponse AddTapResponse(this SceneObject sceneObject, string sound = "sfx_boing_small", string? movement = null) =>
        sceneObject.Add<TapResponse>(response =>
        {
            response.sound = sound;
            response.movement = movement;
        });

    /// <summary>
    /// Adds a collider to a person's head, for people who lie in a bed. The collider of the whole body stays upright and misses their
    /// faces.
    /// </summary>
    public static void AddFaceCollider(this SceneObject person) => person.Require(Joint.Head).Object.AddTouchArea(.7f, new(0, .5f, 0));

    /// <summary>Switches an animal between its sad and its normal face.</summary>
    public static void SetSad(this SceneObject animal, string species, bool isSad = true) =>
        animal.Get<RiggedModelRenderer>()!.SwapModel(isSad ? AnimalCatalogue.GetSadModel(species) : AnimalCatalogue.GetModel(species));
}
