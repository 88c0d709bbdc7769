namespace Mobbi.Farm;

/// <summary>Raises C# events for the animation events of a barnyard animal, such as biting, chewing and crowing.</summary>
public sealed class FarmCharacterAnimEvents : FarmAnimEvents
{
    /// <summary>Name of the animation event at the peak of the rooster's crow.</summary>
    public const string ReactToCockADoodleDoo = "ReactToCockADoodleDoo";

    /// <summary>Raised when the animal chews, with the number of crumbs to emit.</summary>
    public event Action<int>? ChewEvent;

    public event Action? BiteEvent, ReactToCockADoodleDooEvent;

    protected override void HandleClipEvent(ClipEvent mark)
    {
        base.HandleClipEvent(mark);
        if (mark.Name == HandClips.Chew) ChewEvent?.Invoke((int)mark.Number);
        if (mark.Name == ReactToCockADoodleDoo) ReactToCockADoodleDooEvent?.Invoke();
        if (mark.Name != HandClips.Bite) return;
        PlaySFX(GM_Controller.AudioId.Munch);
        BiteEvent?.Invoke();
    }
}
