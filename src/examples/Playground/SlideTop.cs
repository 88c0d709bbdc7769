using Mobbi.AttachPoints;
using Mobbi.Interactions;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>Whoever is put up here slides down, and is happy.</summary>
public sealed class SlideTop : Component
{
    const float Duration = 1.5f;

    public AttachPoint? top;

    protected override void OnStarted() => top!.OnItemAttached += (item, _) =>
    {
        if (item is MobbiTottle figure) figure.WhenIdle(() => SlideDown(figure));
    };

    void SlideDown(MobbiTottle figure)
    {
        if (figure.AttachPoint != top) return;
        figure.Detach();
        Sound.Play("Playground_Slide", Transform);
        this.Get<SlidePath>()!.SlideAlongPath(figure, Duration, () => figure.WhenIdle(() => Arrive(figure)));
    }

    static void Arrive(MobbiTottle figure)
    {
        figure.Transform.Position = figure.Transform.Position with { Y = figure.GroundLevel };
        figure.Celebrate();
    }
}
