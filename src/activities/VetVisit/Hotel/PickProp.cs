namespace Mobbi.AtTheVet;

/// <summary>
/// Base class for distractors, objects that take the place of a pet in a pet hotel box. Tapping one makes the owner and the vet laugh.
/// </summary>
abstract class PickProp(string sound) : BaseProp
{
    public event Action? OnSurprise;

    protected void TriggerSurprise()
    {
        Sound.Restart(sound, Transform);
        OnSurprise?.Invoke();
    }
}
