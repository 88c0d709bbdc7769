namespace Mobbi.AtTheVet;

/// <summary>Row of hearts on the wall, which shows how many the player has earned for the current pet.</summary>
sealed class HeartsUI_CALM : Component
{
    public Texture heartEmpty = null!;
    public Texture heartFull = null!;
    public SpriteRenderer[] hearts = [];

    public void UpdateHeartUI(int value)
    {
        for (int i = 0; i < hearts.Length; i++)
        {
            var texture = i < value ? heartFull : heartEmpty;
            if (hearts[i].Texture == texture) continue;
            hearts[i].Texture = texture;
            hearts[i].Transform.PunchScale(new(.5f), seconds: .6f);
        }
    }
}
