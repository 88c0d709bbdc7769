namespace Mobbi.Treehouse;

/// <summary>Makes an idle figure automatically consume the food or drink in its hand, unless the player drags it.</summary>
/// <param name="consume">Makes the figure take one bite or sip.</param>
sealed class AutoConsumption(BaseProp prop, MobbiTottle tottle, Action consume)
{
    bool isHeld;

    /// <summary>Starts the automatic eating or drinking. Called when the figure has taken the prop.</summary>
    public void Begin()
    {
        isHeld = true;
        prop.OnDragEnd += HandleLetGo;
        tottle.WhenIdle(ConsumeIfHeld);
    }

    /// <summary>Stops the automatic eating or drinking. Called when the prop has left the figure's hand.</summary>
    public void End()
    {
        isHeld = false;
        prop.OnDragEnd -= HandleLetGo;
    }

    /// <summary>Makes the figure take the next bite or sip. If its hand is empty, plays a cheer instead.</summary>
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
