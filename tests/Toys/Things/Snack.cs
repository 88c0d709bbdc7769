using Mobbi;

namespace Toybox.Toys.Tests.Things;

/// <summary>Test food that can be dragged to ovens and to characters that eat it.</summary>
sealed class Snack : DraggableFood
{
    public readonly List<ICanHoldItem> eaters = [];
    public readonly List<Oven> ovens = [];

    protected override IReadOnlyList<ICanHoldItem> Holders => eaters;

    protected override IReadOnlyList<IFoodPlace> Places => ovens;
}
