namespace Mobbi.TrainSetGo;

/// <summary>
/// Where luggage comes down: on top of whatever has been built, on the carriage that is piled least high. Without one, on the engine.
/// </summary>
public sealed class LuggageSpot : Component
{
    public TrainController_TSG train = null!;

    protected override void OnStarted() => train.OnTrainParked += _ => Settle();

    void Settle()
    {
        var tops = train.ActiveTrainCarts.ConvertAll(static cart => TopOf(cart));
        Transform.Position = tops.Count == 1 ? tops[0] : tops.Skip(1).MinBy(static top => top.Y);
    }

    static Vector3 TopOf(BasePlate_MKTR cart)
    {
        // A suitcase is about as wide as this to each side.
        const float Reach = .8f;
        var centre = cart.Transform.Position;
        var below = cart.GetAllBelow<ModelRenderer>().Select(static renderer => renderer.Bounds)
            .Where(bounds => bounds.Min.X < centre.X + Reach && bounds.Max.X > centre.X - Reach);
        return centre with { Y = below.Max(static bounds => bounds.Max.Y) };
    }
}
