using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Toilet cabin at the airport. The visitor inside uses the toilet once the door is closed, and is startled if the door opens too early.
/// </summary>
public sealed class Toilet : Cabin
{
    const float SittingSeconds = 6;

    public override void Open()
    {
        base.Open();
        Visitor?.ToiletFreakOut();
    }

    protected override void HandleOnDoorClose()
    {
        if (Visitor is { } visitor) visitor.RunCoroutine(TakeNumberOne(visitor));
    }

    IEnumerator<Wait> TakeNumberOne(AirportVisitor visitor)
    {
        var airport = visitor.airport;
        var token = visitor.CreateTaskToken();
        visitor.doingToiletBusiness = true;
        yield return Wait.Seconds(1);
        if (token.IsCurrent) SettleDown(visitor);

        yield return Sit(visitor, token);

        visitor.ReleaseExpression();
        airport.StopAudio(AudioId.PeeLoop, fade: .4f);
        yield return Wait.Seconds(1);
        visitor.doingToiletBusiness = false;
        if (!token.IsCurrent) yield break;
        airport.PlayAudio(AudioId.ToiletFlush);
        yield return Wait.Seconds(3);
        if (token.IsCurrent) JumpOutOfCabin(visitor);
    }

    void SettleDown(AirportVisitor visitor)
    {
        visitor.airport.PlayAudio(AudioId.PeeLoop, fade: .4f);
        visitor.SetExpression(SittingSeconds, HumanExpression.Pleased);
        visitor.CloseEyes(SittingSeconds - 1);
        visitor.RememberVisit(this);
    }

    // Makes the visitor sit for a while, and either sing or fart.
    static Wait Sit(AirportVisitor visitor, GenerationCounter.Generation token)
    {
        const float SingingTime = 4;
        const float FartTime = 3;
        bool isSinging = GameRandom.Range(0, 2) == 0;
        float soundTime = isSinging ? SingingTime : FartTime;
        bool hasPlayedSound = false;
        return visitor.Over(SittingSeconds, t =>
        {
            visitor.ResetNeckRotations();
            if (!hasPlayedSound && t * SittingSeconds > soundTime)
            {
                hasPlayedSound = true;
                if (isSinging) Sing(visitor);
                else Fart(visitor);
            }
            visitor.doingToiletBusiness = true;
        }, asLongAs: () => token.IsCurrent);
    }

    static void Sing(AirportVisitor visitor)
    {
        visitor.airport.PlayVO(visitor.singAudioID);
        visitor.SetExpression(2, HumanExpression.Singing);
    }

    static void Fart(AirportVisitor visitor) => visitor.airport.PlayVO(nameof(AudioId.RandomFart));
}
