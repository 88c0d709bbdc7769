using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>
/// Extension methods that add common components to a scene object, such as a model, a sprite, a collider or a sound loop.
/// </summary>
/// <example section="Any scene" seen="ConstructionSite/Dig">
/// `thing.AddRenderer(model)`, `.AddPart("Lid", model, at)`, `.WithBoxCollider(size)`, `.AddTouchArea(size)`,
/// `.MakeCollidersTriggers()`, `.AddSoundLoop(sound)`
/// </example>
public static class SceneObjectExtensions
{
    /// <summary>Adds a renderer that draws a model.</summary>
    public static ModelRenderer AddRenderer(this SceneObject sceneObject, Model? model, RenderRole role = RenderRole.Toy) =>
        sceneObject.Add<ModelRenderer>(renderer =>
        {
            renderer.Model = model;
            renderer.Role = role;
        });

    /// <summary>Adds a sprite renderer that draws a texture.</summary>
    public static SpriteRenderer AddRenderer(this SceneObject sceneObject, Texture? texture, Vector2 size, int order = 0) =>
        sceneObject.Add<SpriteRenderer>(sprite =>
        {
            sprite.Texture = texture;
            sprite.Size = size;
            sprite.SortingOrder = order;
        });

    /// <summary>Adds a renderer that draws a model. Returns the object, so that calls can be chained.</summary>
    public static SceneObject WithModel(this SceneObject sceneObject, Model model, Colour? colour = null)
    {
        var renderer = sceneObject.AddRenderer(model);
        if (colour is { } tint) renderer.Colour = tint;
        return sceneObject;
    }

    /// <summary>Adds a child object with a renderer that draws a model.</summary>
    public static SceneObject AddPart(this SceneObject whole, string name, Model model, Vector3 position = default,
        Vector3 angles = default) =>
        whole.AddChild(name, position, angles).WithModel(model);

    /// <summary>Adds a box collider for touches and physics. If it is a trigger, physics bodies pass through it.</summary>
    public static SceneObject WithBoxCollider(this SceneObject sceneObject, Vector3 size, Vector3 centre = default,
        bool isTrigger = false) =>
        sceneObject.AddBox(size, centre, isTrigger).Object;

    /// <summary>Adds a box-shaped touch area, which makes the object touchable. Physics bodies pass through it.</summary>
    [OverloadResolutionPriority(1)]
    public static BoxCollider AddTouchArea(this SceneObject sceneObject, Vector3 size, Vector3 centre = default) =>
        sceneObject.AddBox(size, centre, isTrigger: true);

    static BoxCollider AddBox(this SceneObject sceneObject, Vector3 size, Vector3 centre, bool isTrigger) =>
        sceneObject.Add<BoxCollider>(box =>
        {
            box.Size = size;
            box.Centre = centre;
            box.IsTrigger = isTrigger;
        });

    /// <summary>Adds a spherical touch area, which makes the object touchable. Physics bodies pass through it.</summary>
    public static SphereCollider AddTouchArea(this SceneObject sceneObject, float radius, Vector3 centre = default) =>
        sceneObject.Add<SphereCollider>(sphere =>
        {
            sphere.Radius = radius;
            sphere.Centre = centre;
            sphere.IsTrigger = true;
        });

    /// <summary>
    /// Turns all colliders of the object and its descendants into triggers. They still receive touches, but physics bodies pass through
    /// them.
    /// </summary>
    public static SceneObject MakeCollidersTriggers(this SceneObject sceneObject)
    {
        foreach (var collider in sceneObject.GetAllInChildren<Collider>(includeInactive: true)) collider.IsTrigger = true;
        return sceneObject;
    }

    /// <summary>Disables all colliders of the object and its descendants, so that they receive neither touches nor collisions.</summary>
    public static SceneObject DisableColliders(this SceneObject sceneObject)
    {
        foreach (var collider in sceneObject.GetAllInChildren<Collider>(includeInactive: true)) collider.IsEnabled = false;
        return sceneObject;
    }

    /// <summary>Adds a sound source with a looping clip. Call <see cref="SoundSource.Play"/> to start it.</summary>
    public static SoundSource AddSoundLoop(this SceneObject sceneObject, SoundClip? clip) =>
        sceneObject.Add<SoundSource>(source =>
        {
            source.Clip = clip;
            source.Loops = true;
        });

    /// <inheritdoc cref="AddSoundLoop(SceneObject, SoundClip)"/>
    public static SoundSource AddSoundLoop(this SceneObject sceneObject, string sound) => sceneObject.AddSoundLoop(Sound.GetClip(sound));
}
