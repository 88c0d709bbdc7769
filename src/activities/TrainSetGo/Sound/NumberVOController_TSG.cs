namespace Mobbi.TrainSetGo;

/// <summary>Counts to five in the language of the app. A number being spoken is not begun again; another cuts it short.</summary>
public class NumberVOController_TSG : Component
{
    const int Last = 5;

    NumberReader numberVOs = null!;

    public void LoadLocalizedVO() => numberVOs = new(Object.GetOrAdd<SoundSource>(), "No local VO for ({0}), falling back to English");

    /// <summary>Says a number from 1 to 5; about others it is silent.</summary>
    public void PlayNumberVO(int number)
    {
        if (number <= Last) numberVOs.PlayNumberVO(number);
    }

    protected override void OnCreated() => LoadLocalizedVO();
}
