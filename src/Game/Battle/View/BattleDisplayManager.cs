namespace Figwick.Battle;

/// <summary>Lets numbers and short words float over the figures.</summary>
public sealed partial class BattleDisplayManager : Component
{
    /// <summary>Words stay so far below the upper edge, or the enemy's bar would cover them.</summary>
    const float RoomAbove = 148;

    /// <summary>Before what a hit shakes loose, which stays for much longer; behind whatever darkens the battle.</summary>
    const float Depth = -180;

    static readonly Living<BattleDisplayManager> _instance = new();

    // From the top of a figure to a word or number over it.
    static readonly Vector3 _numberOffset = new(0, -60, Depth), _wordOffset = new(0, -10, Depth);
    /// <summary>Behind the bars and buttons.</summary>
    static readonly Vector3 _effectOffset = new(0, -30, 100);

    public static BattleDisplayManager instance =>
        _instance.Value ??= new SceneObject("BattleDisplayManager").AddComponent<BattleDisplayManager>();

    static BattleController Battle => BattleController.instance!;

    /// <param name="key">Among the texts of abilities.</param>
    public void ShowWord(string key, BattleCharacter battleCharacter) => ShowMessage(Texts.Get(key, Sheets.Abilities), battleCharacter);

    /// <param name="message">In the player's language already.</param>
    /// <param name="autoSize">A long word shrinks.</param>
    public void ShowMessage(string message, BattleCharacter battleCharacter, bool autoSize = false)
    {
        Vector3 place = Project(battleCharacter.top.Position, battleCharacter) + _wordOffset;
        if (GUICamera.instance is { } interfaceCamera)
            place.Y = Math.Min(place.Y, interfaceCamera.anchorUpperRight.Position.Y - RoomAbove);
        Show(place, battleCharacter, text =>
        {
            text.damageText.FitsBox = autoSize;
            text.Init(message);
        });
    }

    public void ShowDamageResult(DamageResult damageResult, BattleCharacter battleCharacter)
    {
        if (!damageResult.showDamage) return;
        // The number of somebody who has fallen through the floor would end up over the other side's figure.
        float depth = Math.Max(0, -battleCharacter.Object.LocalPosition.Y);
        ShowDamageResult(damageResult, battleCharacter, battleCharacter.top.Position + depth * Vector3.UnitY, "Default");
    }

    /// <summary>Shows a hit on something else that stands with the figure.</summary>
    public void ShowDamageResult(DamageResult damageResult, BattleCharacter battleCharacter, Vector3 worldPosition, string textAnimation) =>
        Show(Project(worldPosition, battleCharacter) + _numberOffset, battleCharacter, text =>
        {
            if (damageResult.useRandomPositionOffset) text.Object.Position += new Vector3(Random.Range(-30, 30), Random.Range(-30, 20), 0);
            text.Init(damageResult, textAnimation);
        });

    public void ShowHealResult(HealResult healResult, BattleCharacter battleCharacter)
    {
        if (!healResult.display) return;
        Show(Project(battleCharacter.top.Position, battleCharacter) + _numberOffset, battleCharacter, text => text.Init(healResult));
    }

    public void ShowBuffResult(BuffResult buffResult, BattleCharacter battleCharacter)
    {
        if (!buffResult.display) return;
        string sign = buffResult.amount > 0 ? "+" : "";
        ShowMessage(
            buffResult.statType == CharacterStatType.Luck
                ? Texts.Get("LUCKUP", Sheets.Abilities) : $"{sign}{buffResult.amount} {buffResult.statType.displayName}",
            battleCharacter);
    }

    /// <summary>A word that jumps aside, as the figure has done.</summary>
    public void ShowDodge(BattleCharacter battleCharacter)
    {
        Vector3 place = GetPositionInGUICamera(battleCharacter, useCenter: false);
        Vector2 free = FindRoom(new(place.X, place.Y), DodgeWidth, WheelHeight);
        ObjectPool.GetObjectFromResource("Prefabs/GUI/Battle/Dodge_Text", new(free, Depth));
    }

    /// <summary>Where the interface's camera sees the figure's top, or its centre.</summary>
    public Vector3 GetPositionInGUICamera(BattleCharacter battleCharacter, bool useCenter) =>
        GetPositionInGUICamera(battleCharacter, useCenter ? battleCharacter.middle : battleCharacter.top)
        + _effectOffset;

    /// <summary>Where the interface's camera sees another thing that stands with the figure.</summary>
    public Vector3 GetPositionInGUICamera(BattleCharacter battleCharacter, SceneObject shown) => Project(shown.Position, battleCharacter);

    void Show(Vector3 place, BattleCharacter figure, Action<DamageText> fill)
    {
        if (!GameManager.instance.gameSettings.showBattleMessages) return;
        var text = ObjectPool.GetObjectFromResource<DamageText>("Prefabs/GUI/Battle/DamageText_ClassBonus", place, isActive: false);
        if (text is null) return;
        text.damageText.FitsBox = false;
        fill(text);
        KeepApart(text, figure);
        text.Object.SetActive(true);
    }

    // Flat things lie in the interface's own plane, however far away the figure is.
    static Vector3 Project(Vector3 point, BattleCharacter battleCharacter) =>
        CameraUtility.GetWorldPositionInCamera(point, CameraOf(battleCharacter), Battle.guiCamera) with { Z = 0 };

    /// <summary>The one whose picture shows the figure at the moment.</summary>
    static Camera CameraOf(BattleCharacter battleCharacter)
    {
        if (!Battle.splitCameras.isSplit) return Battle.splitCameras.activeMainCamera;
        if (Battle.playerBattleCamera.isFullscreen) return Battle.playerBattleCamera.camera;
        if (Battle.enemyBattleCamera.isFullscreen) return Battle.enemyBattleCamera.camera;
        return Battle.SideOf(battleCharacter).camera.camera;
    }
}
