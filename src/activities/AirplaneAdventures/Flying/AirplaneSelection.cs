namespace Mobbi.AirplaneAdventures;

/// <summary>Component that applies the player's choices before a flight: first the colour of the plane, then the pilot.</summary>
public sealed class AirplaneSelection : Component
{
    public FH_SceneController game = null!;

    /// <summary>Object of the plane's model, which is hidden until the player chooses a colour.</summary>
    public SceneObject airplaneGroupObject = null!;

    public ModelRenderer airplaneTexture = null!;
    public Colour[] planeColours = [];
    public Transform pilotPosition = null!;

    int selectionStage;

    public void SelectOption(int buttonID)
    {
        bool isColour = selectionStage == 0;
        selectionStage++;
        if (isColour) SetPlaneTexture(buttonID);
        else
        {
            SetPilot(buttonID);
            game.selectionPanel.Hide();
            CallAfter(.25f, () => game.Pilot?.WaveAtCamera());
        }
        game.airplane.tricks.animator.SetTrigger("Select");
    }

    /// <summary>Resets the selection, so that the player first chooses the plane's colour again.</summary>
    public void ResetStage() => selectionStage = 0;

    /// <summary>Hides the plane and removes its pilot, before the player chooses both again.</summary>
    public void Clear()
    {
        airplaneGroupObject.IsActive = false;
        game.DestoryActivePilot();
        ResetStage();
    }

    void SetPlaneTexture(int buttonID)
    {
        airplaneGroupObject.IsActive = true;
        game.DestoryActivePilot();
        airplaneTexture.Colour = planeColours[buttonID];
    }

    void SetPilot(int buttonID)
    {
        var pilot = game.selectionPanel.PilotOptions[buttonID].Object.Copy(pilotPosition, pilotPosition.Position, pilotPosition.Rotation,
            isActive: true);
        game.SetActivePilot(pilot.Require<Pilot>());
        game.ResetTimeout();
    }
}
