namespace Mobbi.FoodFun;

/// <summary>Section of the roadside on which a customer waits. It scrolls to the van and past it.</summary>
sealed class Roadside(CakeAwayController game)
{
    // Speeds of the roadside, as fractions of the van's speed.
    const float ArrivalSpeed = .5f;
    const float DepartureSpeed = .55f;

    Transform Section => game.customerCollectionGroup;

    public void AppearAtRightEdge()
    {
        Section.Object.IsActive = true;
        float rightEdge = Camera.GetCameraOf(game).GetRightEdge(game.Transform.Position).X;
        Section.Position = Section.Position.With(x: rightEdge);
    }

    /// <summary>Coroutine that brings the section to the van. Ends early if the player leaves.</summary>
    public IEnumerator<Wait> ScrollToVan()
    {
        while (game.IsActiveScene && Section.Position.X > game.customerCollectionEndPoint.Position.X)
        {
            Scroll(ArrivalSpeed);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Puts the section exactly at its place beside the van.</summary>
    public void StopAtVan() => Section.Position = game.customerCollectionEndPoint.Position;

    public IEnumerator<Wait> ScrollOffScreen()
    {
        float leftEdge = Camera.GetCameraOf(game).GetLeftEdge(Section.Position).X;
        while (game.customerCollectionGroupEndPoint.Position.X > leftEdge)
        {
            Scroll(DepartureSpeed);
            yield return Wait.NextFrame;
        }
        Section.Object.IsActive = false;
    }

    /// <summary>Moves the section to the left by one frame's worth of movement.</summary>
    void Scroll(float speedFactor) =>
        Section.Position = Section.Position.Add(x: -speedFactor * game.cakeAwayVan.VanSpeed * Time.Delta);
}
