using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

/// <summary>Task for a figure with the water gun: rinsing the suds off a train cart.</summary>
sealed class Spraying(SceneController_TWSH wash, TSG_Tottle sprayer)
{
    // Range of the water jet, in units.
    const float Reach = 4.8f;

    const float StoppingDistance = .25f;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    WaterGun_TWSH WaterGun => wash.waterGun;

    /// <summary>Coroutine that walks the figure to the nearest cart covered in suds and makes it spray.</summary>
    public IEnumerator<Wait> SprayNearestCart(FigureTask task)
    {
        int cartIndex = Train.GetClosestCart(sprayer.Transform.Position, wash.NeedsRinsing);
        var cart = Train.GetCartTransform(cartIndex);
        if (GetGroundDistance(sprayer.Transform, cart.Position) > Reach)
        {
            wash.sprayingPosition.Position = FindSprayingPosition(cart);
            yield return task.Seek(wash.sprayingPosition, StoppingDistance, cancelCondition: () => !sprayer.IsHoldingHose);
        }
        yield return task.TurnTo(cart);
        if (sprayer.IsHoldingHose) yield return Wait.For(SprayWhileTouched(cartIndex));
    }

    static float GetGroundDistance(Transform transform, Vector3 position) => (transform.Position - position).With(y: 0).Length();

    // Returns a position just within reach of the water jet, as far as possible from all obstacles.
    Vector3 FindSprayingPosition(Transform cart)
    {
        const float MaxClearance = 1.7f;
        // Directions from the cart to the possible positions, in order of preference: degrees to the right of the direction to the camera.
        // On the right, the figure does not hide the gun in its left hand.
        int[] bearings = [22, 42, 0, -22];
        return bearings.Select(GetPosition).MaxBy(GetClearance);

        Vector3 GetPosition(int bearing)
        {
            var offset = new Vector3(0, 0, StoppingDistance - Reach);
            return cart.Position.With(y: 0) + Vector3.Transform(offset, Angle.Euler(0, -bearing, 0));
        }

        float GetClearance(Vector3 position) => sprayer.SteeredAiAgent!.obstacles
            .Where(static obstacle => obstacle.IsAlive())
            .Select(obstacle => GetGroundDistance(obstacle.Transform, position))
            .Append(MaxClearance)
            .Min();
    }

    // Sprays a train cart as long as a finger is on the water gun or on the figure that holds it.
    IEnumerator<Wait> SprayWhileTouched(int cartIndex)
    {
        const float MinSeconds = .5f;
        WaterGun.SetFastStream(cartIndex);
        try
        {
            for (float time = 0; sprayer.IsHoldingHose; time += Time.Delta)
            {
                bool isTouched = sprayer.IsBeingTouched || WaterGun.IsPressed;
                if (time >= MinSeconds && !isTouched) break;
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            // If the player has taken the water gun out of the figure's hand, it keeps spraying.
            if (!WaterGun.IsDragging) WaterGun.StopStream();
        }
    }
}
