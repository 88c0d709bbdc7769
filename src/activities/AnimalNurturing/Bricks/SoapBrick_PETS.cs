namespace Mobbi.AnimalNurturing;

/// <summary>Brick that bathes the pet in foam, with bubbles that the player can pop.</summary>
public sealed class SoapBrick_PETS : JumpingBrick
{
    const float BobHeight = .3f;
    const float BobSeconds = .5f;

    public PoppableBubbleEmitter_PETS poppableBubbleEmitter = null!;
    public ParticleSystem bubbles = null!;

    protected override void PlayTapSound() => Sound.PlayIfIdle(SFX.pets_bathroom_brick_soap);

    protected override void TurnOn()
    {
        poppableBubbleEmitter.Play();
        bubbles.Play();
        Sound.PlayIfIdle(SFX.pets_bubbles, Transform);
        Sound.PlayIfIdle(SFX.pets_bathroom_brick_soap, poppableBubbleEmitter.Transform);
        Pet.MoveLocalTo(BobSeconds, y: targetPosition.Position.Y + BobHeight).Repeat(10, LoopMode.PingPong);
    }

    protected override void TurnOff()
    {
        poppableBubbleEmitter.Stop();
        bubbles.Stop();
    }
}
