namespace Mobbi.UI;

/// <summary>Expandable FAQ item: a tap on the question shows or hides the answer.</summary>
public class FAQ : Component
{
    /// <summary>Label with the question. Its object also requires a <see cref="UiButton"/>.</summary>
    public UiLabel questionText = null!;

    public UiLabel answerText = null!;

    public UiButton answerButton = null!;

    public UiRect arrow = null!;

    List<UiButton> toggleButtons = null!;

    protected override void OnCreated() => toggleButtons = [questionText.Object.Require<UiButton>(), arrow.Object.Require<UiButton>()];

    protected override void OnStarted() => answerText.Object.IsActive = false;

    protected override void OnEnabled() => toggleButtons.ForEach(button => button.Clicked += OnToggle);

    public void SetQuestion(string question) => questionText.Text = question;

    public void SetAnswer(string answer) => answerText.Text = answer;

    public void OnToggle()
    {
        answerText.Object.IsActive = !answerText.Object.IsActive;
        var angles = arrow.Transform.LocalEulerAngles;
        arrow.Transform.LocalEulerAngles = angles with { Z = (angles.Z + 180) % 360 };
    }

    protected override void OnDisabled() => toggleButtons.ForEach(button => button.Clicked -= OnToggle);
}
