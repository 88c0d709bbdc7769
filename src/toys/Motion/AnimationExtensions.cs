namespace Toybox.Toys.Motion;

/// <summary>Extension methods that play animations on scene objects or make them respond to taps.</summary>
public static class AnimationExtensions
{
    /// <summary>
    /// Plays an animation by its trigger: <c>carrot.TriggerAnimation("Wobble")</c>. If the object has no animator, one with the animations
    /// of <see cref="ObjectControllers.Default"/> is added.
    /// </summary>
    /// <param name="movement">Trigger of the animation.</param>
    public static Animator TriggerAnimation(this SceneObject sceneObject, string movement)
    {
        var animator = sceneObject.Get<Animator>()
            ?? sceneObject.Add<Animator>(animator => animator.Controller = ObjectControllers.Default);
        animator.SetTrigger(movement);
        return animator;
    }

    /// <summary>
    /// Makes an object respond to taps with a sound and an animation: <c>Add(Toy.Tree()).AddTapResponse("sfx_leaves_rustle")</c>.
    /// </summary>
    /// <param name="movement">Trigger of the animation, or null for the default one.</param>
    /// <example section="Touch reactions" seen="Farm/Bath">`toy.AddTapResponse("sfx_wood_knock")`</example>
    public static TapResponse AddTapResponse(this SceneObject sceneObject, string sound = "sfx_boing_small", string? movement = null) =>
        sceneObject.Add<TapResponse>(response =>
        {
            response.sound = sound;
            response.movement = movement;
        });

    /// <summary>
    /// Adds a collider to the head of a person lying in bed. The collider of the body stays upright and does not cover the face.
    /// </summary>
    public static void AddFaceCollider(this SceneObject person) => person.Require(Joint.Head).Object.AddTouchArea(.7f, new(0, .5f, 0));

    /// <summary>Switches an animal between a sad and a normal face.</summary>
    /// <param name="species">Species of the animal, which selects the face.</param>
    public static void SetSad(this SceneObject animal, string species, bool isSad = true) =>
        animal.Get<RiggedModelRenderer>()!.SwapModel(isSad ? AnimalCatalogue.GetSadModel(species) : AnimalCatalogue.GetModel(species));
}
