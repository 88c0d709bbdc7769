using Toybox.Toys.Thoughts;
using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>Extension method that adds the thought bubble for a customer's strawberry order.</summary>
static class OrderBubble
{
    /// <summary>Adds the customer's thought bubble, with room for up to five strawberries.</summary>
    public static CharacterThoughtBubble AddOrderBubble(this SubScene scene)
    {
        var bubble = scene.Add("Order", scale: .62f).AddThoughtBubble<CharacterThoughtBubble>(width: 5.2f, cloudOffset: new(-3.8f, 2.6f));
        bubble.puffInterval = .3f;
        bubble.growSeconds = .3f;
        bubble.cloudSound = FarmSounds.Book[nameof(AudioId.pop_01)];
        bubble.puffSound = bubble.cloudSound;
        bubble.strawberryOrders =
            [.. Enumerable.Range(0, 5).Select(_ => bubble.Content.Object.AddChild("Ordered", new(0, 0, -.7f)).Transform)];
        foreach (var picture in bubble.strawberryOrders)
        {
            var renderer = picture.Object.AddChild("Berry", scale: .55f).Add<ModelRenderer>();
            renderer.Model = StrawberryToys.StrawberryStages[0];
            renderer.Role = RenderRole.Backdrop;
        }
        return bubble;
    }
}
