using R3;

namespace Mobbi;

/// <summary>
/// Forwards sound IDs from animation events to subscribers: sound effects, whose IDs start with "sfx_", to <see cref="OnSFX"/>, and voices,
/// whose IDs start with "vo_", to <see cref="OnVO"/>.
/// </summary>
public class AnimationEventHandler : Component, IClipEventListener
{
    readonly Subject<string> onSFX = new();
    readonly Subject<string> onVO = new();

    public Observable<string> OnSFX => onSFX;

    public Observable<string> OnVO => onVO;

    public void PlaySFX(string id) => onSFX.OnNext(id);

    public void PlayVO(string id) => onVO.OnNext(id);

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name.StartsWith("sfx_", StringComparison.Ordinal)) PlaySFX(name);
        else if (name.StartsWith("vo_", StringComparison.Ordinal)) PlayVO(name);
    }
}
