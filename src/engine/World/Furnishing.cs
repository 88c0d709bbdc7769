using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Short ways to put together what no design has: a look, a box, a loop.</summary>
/// <example when="For every scene" seen="ConstructionSite/Dig">
/// `thing.Shows(model)`, `.Part("Lid", model, at)`, `.Boxed(size)`, `.Touchable(size)`, `.Airy()`, `.WithLoop(sound)`
/// </example>
public static class Furnishing
{
    public static ModelRenderer Shows(this SceneObject thing, Model? model, Role role = Role.Toy) => thing.With<ModelRenderer>(look =>
    {
        look.Model = model;
        look.Role = role;
    });

    public static SpriteRenderer Shows(this SceneObject thing, Picture? picture, Vector2 size, int order = 0) =>
        thing.With<SpriteRenderer>(sprite =>
    {
        sprite.Picture = picture;
        sprite.Size = size;
        sprite.SortingOrder = order;
    });

    public static SceneObject Showing(this SceneObject thing, Model model, Colour? colour = null)
    {
        var look = thing.Shows(model);
        if (colour is { } tint) look.Colour = tint;
        return thing;
    }

    /// <summary>A child with a look.</summary>
    public static SceneObject Part(this SceneObject whole, string name, Model model, Vector3 at = default, Vector3 angles = default) =>
        whole.Child(name, at, angles).Showing(model);

    /// <summary>Gives it a box that fingers and bodies meet. Through a trigger, bodies pass.</summary>
    public static SceneObject Boxed(this SceneObject thing, Vector3 size, Vector3 centre = default, bool isTrigger = false) =>
        thing.With<BoxCollider>(box => (box.Size, box.Centre, box.IsTrigger) = (size, centre, isTrigger)).Object;

    /// <summary>A box that fingers and triggers find, and that stops no body.</summary>
    [OverloadResolutionPriority(1)]
    public static BoxCollider Touchable(this SceneObject thing, Vector3 size, Vector3 centre = default) =>
        thing.With<BoxCollider>(box => (box.Size, box.Centre, box.IsTrigger) = (size, centre, true));

    /// <summary>A ball that fingers and triggers find, and that stops no body.</summary>
    public static BallCollider Touchable(this SceneObject thing, float radius, Vector3 centre = default) =>
        thing.With<BallCollider>(ball => (ball.Radius, ball.Centre, ball.IsTrigger) = (radius, centre, true));

    /// <summary>Lets bodies pass through it and all that hangs on it. Fingers still find it.</summary>
    public static SceneObject Airy(this SceneObject thing)
    {
        foreach (var shape in thing.GetAllBelow<Collider>(inactive: true)) shape.IsTrigger = true;
        return thing;
    }

    /// <summary>Neither fingers nor bodies meet it or anything that hangs on it.</summary>
    public static SceneObject Untouchable(this SceneObject thing)
    {
        foreach (var shape in thing.GetAllBelow<Collider>(inactive: true)) shape.IsEnabled = false;
        return thing;
    }

    /// <summary>A loop that play starts and stops.</summary>
    public static SoundSource WithLoop(this SceneObject thing, SoundClip? clip) => thing.With<SoundSource>(source =>
    {
        source.Clip = clip;
        source.Loops = true;
    });

    /// <inheritdoc cref="WithLoop(SceneObject, SoundClip)"/>
    public static SoundSource WithLoop(this SceneObject thing, string sound) => thing.WithLoop(Sound.Clip(sound));
}
