using Mobbi.Props;

namespace Toybox.Examples;

/// <summary>Shows how much of a meal is left.</summary>
public sealed class Nibbled : Component
{
    /// <summary>What it looks like after so many bites.</summary>
    public Func<int, Toy>? look;

    int shown;

    protected override void OnUpdate()
    {
        int taken = this.Get<Food>()!.NumBitesTaken;
        if (taken == shown) return;
        shown = taken;
        this.Get<ModelRenderer>()!.Model = look!(taken).Model;
    }
}
