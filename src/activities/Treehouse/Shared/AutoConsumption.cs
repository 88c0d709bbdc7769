namespace Mobbi.Treehouse;

/// <summary>
/// Makes an idle figure eat or drink what it is holding, one bite or sip after another. Pauses while the player drags the food or drink.
/// </summary>
/// <param name="consume">Makes the figure take one bite or sip.</param>
sealed class AutoConsumption(BaseProp prop, MobbiTottle tottle, Action consume)
{
    bool isHeld;

    /// <summary>Starts automatic eating or drinking. Called when the figure takes the prop.</summary>
    public void Begin()
    {
        isHeld = true;
        prop.OnDragEnd += HandleLetGo;
        tottle.WhenIdle(ConsumeIfHeld);
    }

    /// <summary>Stops automatic eating or drinking. Called when the prop leaves the figure's hand.</summary>
    public void End()
    {
        isHeld = false;
        prop.OnDragEnd -= HandleLetGo;
    }

    /// <summary>Makes the figure take the next bite or sip, or plays a cheer if the figure no longer holds the prop.</summary>
    /// <param name="cheer">Name of the cheering sound.</param>
    public void ContinueOrCheer(string cheer)
    {
        if (isHeld) tottle.WhenIdle(ConsumeIfHeld);
        else Sound.PlayIfIdle(cheer, tottle.Transform);
    }

    void HandleLetGo(ITouchable food, PointerEvent pointer) => tottle.WhenIdle(ConsumeIfHeld);

    void ConsumeIfHeld()
    {
        if (isHeld && !prop.IsDragging) consume();
    }
}
