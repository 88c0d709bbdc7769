namespace Mobbi.AtTheVet;

/// <summary>
/// Base class for distractors: objects that are in a box of the pet hotel instead of a pet. A tap makes the owner and the vet laugh.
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
