namespace Mobbi.Treehouse;

/// <summary>Keeps a full mug next to the campfire. Whenever a figure empties the mug, a new one appears.</summary>
sealed class MugSupply(SceneController_EATH camp)
{
    BaseProp? mug;

    /// <summary>Mug that no figure is holding, or null.</summary>
    public BaseProp? UnusedMug => mug is { AttachPoint: null } ? mug : null;

    public void Prepare()
    {
        if (!mug.IsAlive()) SpawnMug();
    }

    void SpawnMug()
    {
        var place = camp.MugPlacePoint;
        var newMug = camp.MugTemplate.Object.Copy(position: place.Position, rotation: place.Rotation, isActive: true).Require<BaseProp>();
        mug = newMug;
        newMug.AddAttachPoints(camp.figs.Select(static figure => figure.MugHoldPoint));
        newMug.OnTap += _ => HandleMugTap(newMug);
        // An empty mug disappears from the hand, and a new mug takes its place.
        newMug.OnDetached += (_, _) =>
        {
            if (newMug.Get<Drink>() is { IsConsumed: true }) SpawnMug();
        };
    }

    void HandleMugTap(BaseProp tappedMug)
    {
        if (tappedMug.AttachPoint is not null) return;
        if (camp.GetAvailableFig() is { } figure) tappedMug.FlyTo(figure.MugHoldPoint);
        else tappedMug.Wobble();
    }
}
