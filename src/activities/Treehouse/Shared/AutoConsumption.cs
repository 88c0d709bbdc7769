namespace Mobbi.Treehouse;

/// <summary>Makes a figure eat or drink on its own whenever it is idle and holds a prop, except while the player drags the prop.</summary>
/// <param name="consume">Makes the figure take one bite or sip.</param>
sealed class AutoConsumption(BaseProp prop, MobbiTottle tottle, Action consume)
{
    bool isHeld;

    /// <summary>Called when the figure has taken the prop.</summary>
    public void Begin()
    {
        isHeld = true;
        prop.OnDragEnd += HandleLetGo;
        tottle.WhenIdle(ConsumeIfHeld);
    }

    /// <summary>Called when the prop has left the figure's hand.</summary>
    public void End()
    {
        isHeld = false;
        prop.OnDragEnd -= HandleLetGo;
    }

    /// <summary>Makes the figure take the next portion. If nothing is left, it only says how good it was.</summary>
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
