using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Extension methods that add common parts to a scene object: a model, a sprite, a collider, a sound loop.</summary>
/// <example when="For every scene" seen="ConstructionSite/Dig">
/// `thing.AddRenderer(model)`, `.AddPart("Lid", model, at)`, `.WithBox(size)`, `.Touchable(size)`, `.PassThrough()`, `.WithLoop(sound)`
/// </example>
public static class SceneObjectExtensions
{
    /// <summary>Adds a renderer for a model.</summary>
    public static ModelRenderer AddRenderer(this SceneObject thing, Model? model,
        RenderRole role = RenderRole.Toy) => thing.Add<ModelRenderer>(look =>
    {
        look.Model = model;
        look.Role = role;
    });

    /// <summary>Adds a sprite renderer for a picture.</summary>
    public static SpriteRenderer AddRenderer(this SceneObject thing, Texture? picture, Vector2 size, int order = 0) =>
        thing.Add<SpriteRenderer>(sprite =>
    {
        sprite.Texture = picture;
        sprite.Size = size;
        sprite.SortingOrder = order;
    });

    /// <summary>Adds a renderer for a model and returns the object, for further calls.</summary>
    public static SceneObject WithModel(this SceneObject thing, Model model, Colour? colour = null)
    {
        var look = thing.AddRenderer(model);
        if (colour is { } tint) look.Colour = tint;
        return thing;
    }

    /// <summary>Adds a child object that shows a model.</summary>
    public static SceneObject AddPart(this SceneObject whole, string name, Model model, Vector3 at = default, Vector3 angles = default) =>
        whole.AddChild(name, at, angles).WithModel(model);

    /// <summary>Adds a box collider that touches and bodies hit. If it is a trigger, bodies pass through.</summary>
    public static SceneObject WithBox(this SceneObject thing, Vector3 size, Vector3 centre = default, bool isTrigger = false) =>
        thing.Add<BoxCollider>(box => (box.Size, box.Centre, box.IsTrigger) = (size, centre, isTrigger)).Object;

    /// <summary>Adds a box-shaped trigger that also detects touches. Bodies pass through.</summary>
    [OverloadResolutionPriority(1)]
    public static BoxCollider Touchable(this SceneObject thing, Vector3 size, Vector3 centre = default) =>
        thing.Add<BoxCollider>(box => (box.Size, box.Centre, box.IsTrigger) = (size, centre, true));

    /// <summary>Adds a spherical trigger that also detects touches. Bodies pass through.</summary>
    public static SphereCollider Touchable(this SceneObject thing, float radius, Vector3 centre = default) =>
        thing.Add<SphereCollider>(ball => (ball.Radius, ball.Centre, ball.IsTrigger) = (radius, centre, true));

    /// <summary>Turns all colliders of the object and its descendants into triggers: bodies pass through, touches still hit them.</summary>
    public static SceneObject PassThrough(this SceneObject thing)
    {
        foreach (var shape in thing.GetAllBelow<Collider>(inactive: true)) shape.IsTrigger = true;
        return thing;
    }

    /// <summary>Disables all colliders of the object and its descendants: neither touches nor bodies hit them.</summary>
    public static SceneObject Untouchable(this SceneObject thing)
    {
        foreach (var shape in thing.GetAllBelow<Collider>(inactive: true)) shape.IsEnabled = false;
        return thing;
    }

    /// <summary>Adds a sound source for a looping clip. It is silent until it is played.</summary>
    public static SoundSource WithLoop(this SceneObject thing, SoundClip? clip) => thing.Add<SoundSource>(source =>
    {
        source.Clip = clip;
        source.Loops = true;
    });

    /// <inheritdoc cref="WithLoop(SceneObject, SoundClip)"/>
    public static SoundSource WithLoop(this SceneObject thing, string sound) => thing.WithLoop(Sound.Clip(sound));
}
