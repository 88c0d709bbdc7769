using Quillmark.AgeGate;

namespace Mobbi;

/// <summary>
/// Age gate: asks for the year of birth, so that only adults can proceed. Closes without success after three wrong answers.
/// </summary>
public class AgeGate : Component
{
    public const int MINIMUM_AGE = 18;

    /// <summary>Age from which the age gate rejects a year of birth as implausible, in years.</summary>
    const int ImpossibleAge = 110;

    const int MaxAttempts = 3;
    const int YearDigits = 4;
    const char MissingDigit = '_';

    /// <summary>Delay between a correct answer and the success callback, in seconds.</summary>
    const float checkDelay = .25f;

    /// <summary>Root object of the age gate's user interface.</summary>
    public SceneObject ageGateUI = null!;

    /// <summary>Panel of the age gate, which shakes after a wrong answer.</summary>
    public Transform ageGatePanel = null!;

    public UiLabel yearInputText = null!;
    public UiLabel titleText = null!;
    public UiLabel instructionText = null!;
    public UiLabel finePrintText = null!;

    public UiImage numberPanelBG = null!;

    Action? onAgeGateSuccess;
    Action? onAgeGateFailure;

    // The digits of the year, with an underscore for each missing one. Empty while the age gate is closed.
    string yearInput = "";
    int attemptsRemaining = -1;
    Coroutine? successReport;
    Tweener? shaking;

    // Number of digits that have been typed, which is also the index of the next one.
    int IndexOfYearInput => yearInput.TrimEnd(MissingDigit).Length;

    bool IsDigitMissing => yearInput.Contains(MissingDigit);

    /// <summary>Opens the age gate. Always returns true.</summary>
    /// <param name="success">Called when the user has entered an adult's year of birth.</param>
    /// <param name="failure">Called when the age gate closes without success.</param>
    public bool Show(Action? success = null, Action? failure = null)
    {
        successReport?.Stop();
        shaking?.CompleteNow();
        attemptsRemaining = MaxAttempts;
        onAgeGateSuccess = success;
        onAgeGateFailure = failure;
        ClearInput();
        ageGateUI.IsActive = true;
        return true;
    }

    void ClearInput()
    {
        yearInput = new(MissingDigit, YearDigits);
        ShowInput();
    }

    protected override void OnUpdate()
    {
        if (!ageGateUI.IsActive) return;
        // The keys are read directly, because text input would open the on-screen keyboard of a tablet.
        foreach (var key in Keyboard.PressedKeys)
            if (key is >= Key.D0 and <= Key.D9) AddNumber(key - Key.D0);
        if (Keyboard.WasTyped(Key.Backspace)) DeleteNumber();
    }

    public void AddNumber(int newNumber)
    {
        if (!IsDigitMissing) return;
        SetDigit(IndexOfYearInput, (char)('0' + newNumber));
        if (!IsDigitMissing) SubmitYear(int.Parse(yearInput));
    }

    public void DeleteNumber()
    {
        if (IndexOfYearInput > 0) SetDigit(IndexOfYearInput - 1, MissingDigit);
    }

    void SetDigit(int index, char character)
    {
        yearInput = $"{yearInput[..index]}{character}{yearInput[(index + 1)..]}";
        ShowInput();
    }

    void ShowInput() => yearInputText.Text = string.Join(' ', yearInput.ToCharArray());

    void SubmitYear(int year)
    {
        if (IsAdult(year)) Restart(ref successReport, ReportSuccess());
        else RejectYear();
    }

    static bool IsAdult(int birthYear)
    {
        int age = DateTime.Now.Year - birthYear;
        return age is >= MINIMUM_AGE and < ImpossibleAge;
    }

    IEnumerator<Wait> ReportSuccess()
    {
        yield return Wait.UnscaledSeconds(checkDelay);
        Close(onAgeGateSuccess);
    }

    void RejectYear()
    {
        attemptsRemaining--;
        if (attemptsRemaining > 0) ShakePanel();
        else CloseAgeGateWithError();
    }

    // Shakes the panel of the age gate, and then clears the input.
    void ShakePanel()
    {
        shaking?.CompleteNow();
        shaking = ageGatePanel.PunchPosition(new(150, 0, 0), seconds: .5f, vibrato: 10, elasticity: 1).IgnoreTimeScale()
            .WhenDone(ClearInput);
    }

    public void CloseAgeGateWithError() => Close(onAgeGateFailure);

    // The callback is called last, because it can show the age gate again.
    void Close(Action? callback)
    {
        ageGateUI.IsActive = false;
        successReport?.Stop();
        yearInput = "";
        onAgeGateSuccess = null;
        onAgeGateFailure = null;
        callback?.Invoke();
    }

    public void SetProperties(GateProperties props)
    {
        yearInputText.Colour = props.DashColor;
        instructionText.Colour = props.TextColor;
        titleText.Colour = props.TextColor;
        finePrintText.Colour = props.FinePrintColor;
        numberPanelBG.Colour = props.GradientTopColor;
    }
}
