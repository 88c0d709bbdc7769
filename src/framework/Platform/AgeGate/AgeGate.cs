using Quillmark.AgeGate;

namespace Mobbi;

/// <summary>
/// Asks for the year in which somebody was born, and lets pass whoever is grown up. The third wrong year closes it.
/// </summary>
public class AgeGate : Component
{
    public const int MINIMUM_AGE = 18;

    /// <summary>Nobody is so old: whoever types such a year is trying his luck.</summary>
    const int ImpossibleAge = 110;

    const int Attempts = 3;

    /// <summary>How long a right year is seen before the gate opens, in seconds.</summary>
    const float checkDelay = .25f;

    /// <summary>Everything that is shown.</summary>
    public SceneObject ageGateUI = null!;

    /// <summary>Shaken at a wrong year, as one shakes the head.</summary>
    public Transform ageGatePanel = null!;

    public UiLabel yearInputText = null!;
    public UiLabel titleText = null!;
    public UiLabel instructionText = null!;
    public UiLabel finePrintText = null!;

    public UiImage numberPanelBG = null!;

    Action? onAgeGateSuccess;
    Action? onAgeGateFailure;
    string yearInput = "";
    int indexOfYearInput = -1;
    int attemptsRemaining = -1;
    Coroutine? opening;
    Tweener? shaking;

    public bool Show(Action? success = null, Action? failure = null)
    {
        opening?.Stop();
        shaking?.Finish();
        attemptsRemaining = Attempts;
        onAgeGateSuccess = success;
        onAgeGateFailure = failure;
        ClearInput();
        ageGateUI.IsActive = true;
        return true;
    }

    public void AddNumber(int newNumber)
    {
        if (indexOfYearInput is < 0 or > 3) return;
        SetDigit(indexOfYearInput, $"{newNumber}"[0]);
        indexOfYearInput++;
        if (indexOfYearInput == 4) Check(int.Parse(yearInput));
    }

    public void DeleteNumber()
    {
        if (indexOfYearInput <= 0) return;
        indexOfYearInput--;
        SetDigit(indexOfYearInput, '_');
    }

    public void CloseAgeGateWithError() => Close(onAgeGateFailure);

    public void SetProperties(GateProperties props)
    {
        yearInputText.Colour = props.DashColor;
        titleText.Colour = instructionText.Colour = props.TextColor;
        finePrintText.Colour = props.FinePrintColor;
        numberPanelBG.Colour = props.GradientTopColor;
    }

    protected override void OnUpdate()
    {
        if (!ageGateUI.IsActive) return;
        // Keys and not typed text: asking for text would bring up a tablet's keyboard over the pad.
        foreach (var key in Keyboard.PressedKeys)
            if (key is >= Key.D0 and <= Key.D9) AddNumber(key - Key.D0);
        if (Keyboard.WasTyped(Key.Backspace)) DeleteNumber();
    }

    void Check(int year)
    {
        if (DateTime.Now.Year - year is >= MINIMUM_AGE and < ImpossibleAge)
        {
            Restart(ref opening, Open());
            return;
        }
        if (--attemptsRemaining <= 0) CloseAgeGateWithError();
        else
        {
            shaking?.Finish();
            shaking = ageGatePanel.Punch(new(150, 0, 0), .5f, vibrato: 10, elasticity: 1).Unscaled().WhenDone(ClearInput);
        }
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.UnscaledSeconds(checkDelay);
        Close(onAgeGateSuccess);
    }

    // The callback may open it again at once.
    void Close(Action? tell)
    {
        ageGateUI.IsActive = false;
        opening?.Stop();
        indexOfYearInput = -1;
        onAgeGateSuccess = null;
        onAgeGateFailure = null;
        tell?.Invoke();
    }

    void ClearInput()
    {
        yearInput = "____";
        indexOfYearInput = 0;
        ShowInput();
    }

    void SetDigit(int at, char sign)
    {
        yearInput = $"{yearInput[..at]}{sign}{yearInput[(at + 1)..]}";
        ShowInput();
    }

    void ShowInput() => yearInputText.Text = string.Join(' ', yearInput.ToCharArray());
}
