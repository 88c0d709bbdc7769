using AudioId = Mobbi.AirplaneAdventures.LoadsOfLuggageController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Delivers a piece of luggage to its cart, where it disappears. Only the last piece of each colour stays visible in the cart.
/// </summary>
public sealed class LuggageDelivery : Component
{
    const float FlightSeconds = .65f;
    const float FlightHeight = 1.4f;

    public Luggage luggage = null!;

    LoadsOfLuggageController Game => luggage.game;

    bool HasColorsRemaing =>
        Game.conveyorBelt.ActiveLuggage.Exists(other => other != luggage && !other.IsCollected && other.colorChoice == luggage.colorChoice);

    /// <summary>Makes the luggage fly to a cart, where it is collected.</summary>
    public void GoToWoodenCrate(LuggageCart cart)
    {
        luggage.MarkCollected();
        luggage.DetachFromPeg();
        Game.RemoveLooseLuggage(luggage);
        Transform.EulerAngles = luggage.baseRotation;
        Transform.LocalScale = Vector3.One;
        var peg = cart.cartSnapPeg!.Transform;
        var start = Transform.Position;
        bool colorsRemaing = HasColorsRemaing;
        Game.PlayAudio(AudioId.Item_Transition);
        Over(FlightSeconds,
            t => Transform.Position = Vector3.Lerp(start, peg.Position, t).Add(y: FlightHeight * Game.tapCurve.Evaluate(t)),
            onComplete: () => PutInCrate(cart, colorsRemaing));
    }

    /// <summary>Collects luggage that the player has dropped into its cart.</summary>
    public void Collect(LuggageCart cart)
    {
        luggage.MarkCollected();
        PutInCrate(cart, HasColorsRemaing);
    }

    void PutInCrate(LuggageCart cart, bool colorsRemaing)
    {
        // From here on, touches at this position are meant for the cart.
        Object.Require<Collider>().IsEnabled = false;
        Game.CollectLuggage();
        luggage.shadow.ToggleShadow(false);
        cart.SpawnCollectionEffect();
        Transform.Parent = cart.WoodenCrate;
        Transform.Position = cart.cartSnapPeg!.Transform.Position;
        // Frees the snap peg for the next piece of luggage immediately.
        if (colorsRemaing) luggage.DetachFromPeg();
        else cart.cartSnapPeg.Attach(luggage);
        FillCartAfterLastPiece(cart);
        CollectionScaleUpDisappear(colorsRemaing);
    }

    // Asks for the remaining luggage again, because other pieces may have been collected while this one was flying to the cart.
    void FillCartAfterLastPiece(LuggageCart cart)
    {
        if (HasColorsRemaing) return;
        cart.IsFull = true;
        Game.tapOptionHighlight.DisableTapOption();
    }

    /// <summary>
    /// Plays the collection animation: the luggage swells, and then shrinks away. The last piece of its colour returns to its normal size
    /// instead.
    /// </summary>
    void CollectionScaleUpDisappear(bool colorsRemaing)
    {
        Game.PlayAudio(AudioId.Item_Collect);
        if (colorsRemaing) Swell(targetScale: 0, bump: .65f, onComplete: () => Object.IsActive = false);
        else Swell(targetScale: 1, bump: .2f);
    }

    void Swell(float targetScale, float bump, Action? onComplete = null)
    {
        const float Seconds = .65f;
        Over(Seconds, t => Transform.LocalScale = new(float.Lerp(1, targetScale, t) + bump * TransformMath.GetHalfSine(t)), onComplete);
    }
}
