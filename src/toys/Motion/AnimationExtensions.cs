namespace Toybox.Toys.Motion;

/// <summary>Lets any thing in a scene move by name.</summary>
public static class AnimationExtensions
{
    /// <summary>
    /// Plays a movement: <c>carrot.Act("Wobble")</c>. A thing that has no animator yet gets one that knows what things do.
    /// </summary>
    public static Animator Animate(this SceneObject sceneObject, string movement)
    {
        var animator = sceneObject.Get<Animator>() ?? sceneObject.Add<Animator>(animator => animator.Controller = ThingMoves.Default);
        animator.SetTrigger(movement);
        return animator;
    }

    /// <summary>Lets a toy that plays no other part answer fingers: <c>Add(Toy.Tree()).WithTapResponse("sfx_leaves_rustle")</c>.</summary>
    /// <param name="movement">What it does, if not the usual.</param>
    /// <example when="Taps and drags" seen="Farm/Bath">`toy.WithTapResponse("sfx_wood_knock")`</example>
    public static TapResponse WithTapResponse(this SceneObject sceneObject, string sound = "sfx_boing_small", string? movement = null) =>
        sceneObject.Add<TapResponse>(lively => (lively.sound, lively.movement) = (sound, movement));

    /// <summary>Lets fingers find somebody's face wherever it goes. Who lies in bed does so beside the shape of one who stands.</summary>
    public static void AddFaceCollider(this SceneObject person) => person.Require(Joint.Head).Object.Touchable(.7f, new(0, .5f, 0));

    /// <summary>An animal gets a long face, or its smile back.</summary>
    public static void SetSad(this SceneObject animal, string species, bool isSad = true) =>
        animal.Get<RiggedModelRenderer>()!.SwapModel(isSad ? Species.GetSad(species) : Species.Get(species));
}
