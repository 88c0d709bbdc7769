namespace Mobbi.Farm;

/// <summary>The moments in an animal's movements that play waits for.</summary>
public sealed class FarmCharacterAnimEvents : FarmAnimEvents
{
    /// <summary>The mark at the height of the crow.</summary>
    public const string ReactToCockADoodleDoo = "ReactToCockADoodleDoo";

    /// <summary>With the number of crumbs that fly.</summary>
    public event Action<int>? ChewEvent;

    public event Action? BiteEvent, ReactToCockADoodleDooEvent;

    protected override void HandleMark(ClipEvent mark)
    {
        base.HandleMark(mark);
        if (mark.Name == HandClips.Chew) ChewEvent?.Invoke((int)mark.Number);
        if (mark.Name == ReactToCockADoodleDoo) ReactToCockADoodleDooEvent?.Invoke();
        if (mark.Name != HandClips.Bite) return;
        PlaySFX(GM_Controller.AudioId.Munch);
        BiteEvent?.Invoke();
    }
}
