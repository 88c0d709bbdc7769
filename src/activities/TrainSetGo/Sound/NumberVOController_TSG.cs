namespace Mobbi.TrainSetGo;

/// <summary>
/// Speaks the numbers from 1 to 5 in the language of the app. A new number interrupts the previous one, but the same number does not
/// restart.
/// </summary>
public class NumberVOController_TSG : Component
{
    const int Last = 5;

    NumberReader numberVOs = null!;

    protected override void OnCreated() => LoadLocalizedVO();

    public void LoadLocalizedVO() =>
        numberVOs = new(Object.GetOrAdd<SoundSource>(), missingVoicesFormat: "No local VO for ({0}), falling back to English");

    /// <summary>Speaks a number from 1 to 5. Ignores larger numbers.</summary>
    public void PlayNumberVO(int number)
    {
        if (number <= Last) numberVOs.PlayNumberVO(number);
    }
}
