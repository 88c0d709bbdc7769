namespace Mobbi.AirplaneAdventures;

/// <summary>Collectable star in the sky. It jumps one second after it comes on-screen, to attract the player's attention.</summary>
public sealed class CollectableStar : Component
{
    const float interactionDelay = 2;

    public FH_SceneController game = null!;
    public Animator animator = null!;
    public Renderer starRenderer = null!;

    double readyAt;

    protected override void OnCreated() => starRenderer.BecameVisible += () => CallAfter(1, Jump);

    void Jump()
    {
        if (Time.Now < readyAt) return;
        readyAt = Time.Now + interactionDelay;
        animator.SetTrigger("Jump");
        game.PlayAudio(FH_SceneController.AudioId.starPrompt);
    }
}
