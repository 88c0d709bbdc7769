namespace Mobbi.TrainSetGo;

/// <summary>
/// Target for thrown luggage. Whenever the train parks, it moves to the carriage with the lowest bricks, or to the engine if there are no
/// carriages.
/// </summary>
public sealed class LuggageTarget : Component
{
    public TrainController_TSG train = null!;

    protected override void OnStarted() => train.OnTrainParked += _ => UpdatePosition();

    void UpdatePosition()
    {
        var tops = train.ActiveTrainCarts.ConvertAll(static cart => GetTopPosition(cart));
        bool hasCarriages = tops.Count > 1;
        Transform.Position = hasCarriages ? tops.Skip(1).MinBy(static top => top.Y) : tops[0];
    }

    static Vector3 GetTopPosition(BasePlate_MKTR cart)
    {
        const float LuggageHalfWidth = .8f;
        var centre = cart.Transform.Position;
        var boundsBelowLuggage = cart.GetAllInChildren<ModelRenderer>().Select(static renderer => renderer.Bounds)
            .Where(bounds => bounds.Min.X < centre.X + LuggageHalfWidth && bounds.Max.X > centre.X - LuggageHalfWidth);
        return centre with { Y = boundsBelowLuggage.Max(static bounds => bounds.Max.Y) };
    }
}
