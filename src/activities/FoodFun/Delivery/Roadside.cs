namespace Mobbi.FoodFun;

/// <summary>Scrolls the section of roadside with a customer: first up to the van, then off-screen after the delivery.</summary>
sealed class Roadside(CakeAwayController game)
{
    // Scroll speeds of the roadside before and after a delivery, as fractions of the van's speed.
    const float ArrivalSpeed = .5f;
    const float DepartureSpeed = .55f;

    Transform Section => game.customerCollectionGroup;

    /// <summary>X position of the roadside's right end, or of a customer who has walked beyond it.</summary>
    float RightEnd
    {
        get
        {
            const float CustomerRadius = 1;
            float end = game.customerCollectionGroupEndPoint.Position.X;
            return game.ActiveCustomer is { IsActiveAndEnabled: true } customer
                ? MathF.Max(end, customer.Transform.Position.X + CustomerRadius)
                : end;
        }
    }

    public void AppearAtRightEdge()
    {
        Section.Object.IsActive = true;
        float rightEdge = Camera.GetCameraOf(game).GetRightEdge(game.Transform.Position).X;
        Section.Position = Section.Position.With(x: rightEdge);
    }

    /// <summary>Coroutine that scrolls the customer's section of roadside up to the van. Ends early if the player leaves.</summary>
    public IEnumerator<Wait> ScrollToVan()
    {
        while (game.IsActiveScene && Section.Position.X > game.customerCollectionEndPoint.Position.X)
        {
            Scroll(ArrivalSpeed);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Snaps the customer's section of roadside to its stop position beside the van.</summary>
    public void StopAtVan() => Section.Position = game.customerCollectionEndPoint.Position;

    public IEnumerator<Wait> ScrollOffScreen()
    {
        float leftEdge = Camera.GetCameraOf(game).GetLeftEdge(Section.Position).X;
        while (RightEnd > leftEdge)
        {
            Scroll(DepartureSpeed);
            yield return Wait.NextFrame;
        }
        Section.Object.IsActive = false;
    }

    /// <summary>Scrolls the customer's section of roadside to the left. Call once per frame.</summary>
    void Scroll(float speedFactor) =>
        Section.Position = Section.Position.Add(x: -speedFactor * game.cakeAwayVan.VanSpeed * Time.Delta);
}
