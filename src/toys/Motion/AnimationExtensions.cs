namespace Toybox.Toys.Motion;

/// <summary>Extension methods that play animations on scene objects and make them respond to taps.</summary>
public static class AnimationExtensions
{
    /// <summary>
    /// Plays an animation by its trigger: <c>carrot.Animate("Wobble")</c>. An object without an animator gets one with the animations of
    /// <see cref="ThingMoves.Default"/>.
    /// </summary>
    public static Animator Animate(this SceneObject sceneObject, string movement)
    {
        var animator = sceneObject.Get<Animator>() ?? sceneObject.Add<Animator>(animator => animator.Controller = ThingMoves.Default);
        animator.SetTrigger(movement);
        return animator;
    }

    /// <summary>
    /// Makes a toy respond to a tap with a sound and an animation: <c>Add(Toy.Tree()).WithTapResponse("sfx_leaves_rustle")</c>.
    /// </summary>
    /// <param name="movement">Trigger of the animation. Null for the usual one.</param>
    /// <example section="Touch reactions" seen="Farm/Bath">`toy.WithTapResponse("sfx_wood_knock")`</example>
    public static TapResponse WithTapResponse(this SceneObject sceneObject, string sound = "sfx_boing_small", string? movement = null) =>
        sceneObject.Add<TapResponse>(response => (response.sound, response.movement) = (sound, movement));

    /// <summary>
    /// Adds a collider to a person's head. The collider of the whole person stays upright, so it misses the face of a person who lies in
    /// bed.
    /// </summary>
    public static void AddFaceCollider(this SceneObject person) => person.Require(Joint.Head).Object.Touchable(.7f, new(0, .5f, 0));

    /// <summary>Gives an animal a sad or its normal face.</summary>
    public static void SetSad(this SceneObject animal, string species, bool isSad = true) =>
        animal.Get<RiggedModelRenderer>()!.SwapModel(isSad ? Species.GetSad(species) : Species.Get(species));
}
