namespace Mobbi.AirplaneAdventures;

/// <summary>Applies the player's choices before a flight: first the colour of the plane, then the pilot.</summary>
public sealed class AirplaneSelection : Component
{
    public FH_SceneController game = null!;

    /// <summary>Root object of the plane's model. Hidden until the player chooses a colour.</summary>
    public SceneObject airplaneGroupObject = null!;

    public ModelRenderer airplaneTexture = null!;
    public Colour[] planeColours = [];
    public Transform pilotPosition = null!;

    bool hasChosenColour;

    public void SelectOption(int buttonID)
    {
        if (hasChosenColour) ChoosePilot(buttonID);
        else ChooseColour(buttonID);
        game.airplane.tricks.CelebrateSelection();
    }

    /// <summary>Restarts the selection at its first step, the colour of the plane.</summary>
    public void ResetStage() => hasChosenColour = false;

    /// <summary>Hides the plane and removes its pilot, ready for a new selection.</summary>
    public void Clear()
    {
        airplaneGroupObject.IsActive = false;
        game.DestoryActivePilot();
        ResetStage();
    }

    void ChooseColour(int buttonID)
    {
        hasChosenColour = true;
        if (!airplaneGroupObject.IsActive) GrowIn(airplaneTexture.Transform);
        airplaneGroupObject.IsActive = true;
        game.DestoryActivePilot();
        airplaneTexture.Colour = planeColours[buttonID];
    }

    void ChoosePilot(int buttonID)
    {
        SetPilot(buttonID);
        game.selectionPanel.Hide();
        CallAfter(.25f, () => game.Pilot?.WaveAtCamera());
    }

    void SetPilot(int buttonID)
    {
        var pilot = game.selectionPanel.PilotOptions[buttonID].Object.Copy(pilotPosition, pilotPosition.Position, pilotPosition.Rotation,
            isActive: true);
        game.SetActivePilot(pilot.Require<Pilot>());
        game.ResetTimeout();
        GrowIn(pilot.Transform);
    }

    static void GrowIn(Transform chosen)
    {
        var scale = chosen.LocalScale;
        chosen.LocalScale = scale * .05f;
        chosen.ScaleTo(scale, seconds: .3f).WithEase(Ease.OutBack);
    }
}
