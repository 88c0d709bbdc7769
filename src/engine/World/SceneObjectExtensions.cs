using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Short ways to put together what no design has: a look, a box, a loop.</summary>
/// <example when="For every scene" seen="ConstructionSite/Dig">
/// `thing.Shows(model)`, `.Part("Lid", model, at)`, `.Boxed(size)`, `.Touchable(size)`, `.Airy()`, `.WithLoop(sound)`
/// </example>
public static class SceneObjectExtensions
{
    public static ModelRenderer AddRenderer(this SceneObject thing, Model? model, RenderRole role = RenderRole.Toy) => thing.Add<ModelRenderer>(look =>
    {
        look.Model = model;
        look.Role = role;
    });

    public static SpriteRenderer AddRenderer(this SceneObject thing, Texture? picture, Vector2 size, int order = 0) =>
        thing.Add<SpriteRenderer>(sprite =>
    {
        sprite.Texture = picture;
        sprite.Size = size;
        sprite.SortingOrder = order;
    });

    public static SceneObject WithModel(this SceneObject thing, Model model, Colour? colour = null)
    {
        var look = thing.AddRenderer(model);
        if (colour is { } tint) look.Colour = tint;
        return thing;
    }

    /// <summary>A child with a look.</summary>
    public static SceneObject AddPart(this SceneObject whole, string name, Model model, Vector3 at = default, Vector3 angles = default) =>
        whole.AddChild(name, at, angles).WithModel(model);

    /// <summary>Gives it a box that fingers and bodies meet. Through a trigger, bodies pass.</summary>
    public static SceneObject WithBox(this SceneObject thing, Vector3 size, Vector3 centre = default, bool isTrigger = false) =>
        thing.Add<BoxCollider>(box => (box.Size, box.Centre, box.IsTrigger) = (size, centre, isTrigger)).Object;

    /// <summary>A box that fingers and triggers find, and that stops no body.</summary>
    [OverloadResolutionPriority(1)]
    public static BoxCollider Touchable(this SceneObject thing, Vector3 size, Vector3 centre = default) =>
        thing.Add<BoxCollider>(box => (box.Size, box.Centre, box.IsTrigger) = (size, centre, true));

    /// <summary>A ball that fingers and triggers find, and that stops no body.</summary>
    public static SphereCollider Touchable(this SceneObject thing, float radius, Vector3 centre = default) =>
        thing.Add<SphereCollider>(ball => (ball.Radius, ball.Centre, ball.IsTrigger) = (radius, centre, true));

    /// <summary>Lets bodies pass through it and all that hangs on it. Fingers still find it.</summary>
    public static SceneObject PassThrough(this SceneObject thing)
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
    public static SoundSource WithLoop(this SceneObject thing, SoundClip? clip) => thing.Add<SoundSource>(source =>
    {
        source.Clip = clip;
        source.Loops = true;
    });

    /// <inheritdoc cref="WithLoop(SceneObject, SoundClip)"/>
    public static SoundSource WithLoop(this SceneObject thing, string sound) => thing.WithLoop(Sound.Clip(sound));
}
