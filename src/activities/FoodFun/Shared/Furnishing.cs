namespace Mobbi.FoodFun;

/// <summary>Short ways to give an object a look, or a shape for fingers.</summary>
static class Furnishing
{
    public static ModelRenderer Shows(this SceneObject thing, Model model) => thing.With<ModelRenderer>(look => look.Model = model);

    public static SpriteRenderer Shows(this SceneObject thing, Picture? picture, float size, int order = 0) =>
        thing.With<SpriteRenderer>(sprite =>
        {
            sprite.Picture = picture;
            sprite.Size = new(size);
            sprite.SortingOrder = order;
        });

    public static BoxCollider TouchedIn(this SceneObject thing, Vector3 size, Vector3 centre = default) => thing.With<BoxCollider>(box =>
    {
        box.Size = size;
        box.Centre = centre;
    });

    /// <summary>Hangs a thing exactly on a spot, at its usual size whatever squashed the hands that it comes from.</summary>
    public static void PutOn(this Transform thing, Transform spot)
    {
        thing.Hang(spot, keepWorld: false);
        thing.SetLocal(default, Quaternion.Identity, Vector3.One);
    }
}
