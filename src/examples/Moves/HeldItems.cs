namespace Toybox.Examples;

/// <summary>Places items in the hands of the figures on a <see cref="MovesPage"/>.</summary>
static class HeldItems
{
    public static Action<SceneObject, int> Give(string socket, Model model, Colour colour = default) => (sceneObject, _) =>
    {
        // The grip point is the centre of two-handed items, and the origin of all others.
        float middle = socket == HoldSockets.BothHands ? model[DetailLevel.Far].Bounds.Centre.Y : 0;
        var item = sceneObject.Require(socket).AddChild("Thing", new(0, -middle, 0)).Add<ModelRenderer>();
        item.Model = model;
        item.Colour = colour;
    };
}
