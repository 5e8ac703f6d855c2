namespace Figwick.Economy;

// The bubbles that explain a stat or an ability. They are borrowed from the pool, and one is open at a time.
public sealed partial class FigureBoxBack
{
    const string StatBoxPath = "Prefabs/GUI/CharacterStatInfoBox_FigureBox", AbilityBoxPath = "Prefabs/GUI/AbilityInfoBox_FigureBox";
    const string TooltipSound = "Audio/SFX/sfx_menus_tooltips";
    /// <summary>In degrees.</summary>
    const float MostAskew = 5;

    public AbilityInfoBox? infoBox { get; private set; }
    public CharacterStatInfoBox? statInfoBox { get; private set; }

    // The back is fixed to its box the other way round, and faces the player when the box has turned by 180°.
    bool FacesPlayer => Object.Euler.Y is <= MostAskew or >= 360 - MostAskew;

    public void HandleStatClick(InterfaceItem button)
    {
        if (!FacesPlayer || button.GetComponent<CharacterViewStat>() is not { } stat || statInfoBox?.characterViewStat == stat) return;
        HideInfoBoxes();
        statInfoBox = Borrow<CharacterStatInfoBox>(StatBoxPath, button);
        statInfoBox.Init(stat);
        WXAudioManager.PlaySound(TooltipSound);
    }

    /// <summary>A second tap closes the bubble, and so does a tap on a lock.</summary>
    public void HandleAbilityButtonClick(InterfaceItem button)
    {
        if (!FacesPlayer) return;
        WXAudioManager.PlaySound(TooltipSound);
        AbilityData? ability = AbilityIn(abilityButtons.IndexOf(button)), explained = infoBox?.abilityData;
        HideInfoBoxes();
        if (ability is null || ability == explained) return;
        infoBox = Borrow<AbilityInfoBox>(AbilityBoxPath, button);
        infoBox.Init(ability, _figure);
    }

    /// <summary>A tap on a bubble closes it, and leaves the box where it is.</summary>
    public void HideInfoBoxes()
    {
        infoBox?.Init(null, null);
        statInfoBox?.Init(null);
        ObjectPool.PoolObject(infoBox?.Object, instant: true);
        ObjectPool.PoolObject(statInfoBox?.Object, instant: true);
        infoBox = null;
        statInfoBox = null;
    }

    void HideInfoBoxesByTap()
    {
        if (!statInfoBox || !Pointer.Released || Pointer.PressedOn?.GetComponent<CharacterViewStat>()) return;
        HideInfoBoxes();
        WXAudioManager.PlaySound(TooltipSound);
    }

    T Borrow<T>(string path, InterfaceItem button) where T : Component
    {
        SceneObject bubble = ObjectPool.GetObjectFromResourceBelow(path, button.Object)!;
        bubble.SetLocalPlace(Vector3.Zero, Quaternion.Identity, Vector3.One);
        bubble.SetLayer(Object.Layer, withDescendants: true);
        return bubble.GetComponent<T>()!;
    }
}
