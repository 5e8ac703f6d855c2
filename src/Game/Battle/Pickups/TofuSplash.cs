namespace Figwick.Battle;

/// <summary>Tells whose tofu has just been eaten and what it does: its name stands there, and it flies at what it works on.</summary>
public sealed class TofuSplash : Component
{
    const float Depth = -185, FlightTime = 0.4f;

    /// <summary>
    /// Moves the enemy's splash aside: it comes out of the figure, which it mustn't hide. The player's comes out of the bubble.
    /// </summary>
    public Vector3 besideEnemy;
    /// <summary>From its middle to the end of the longest text.</summary>
    public float reach;
    public Label title;
    public Label effect;
    public SpriteRenderer icon;
    public SpriteRenderer rays;
    /// <summary>The tofu on its way.</summary>
    public SpriteRenderer missile;
    /// <summary>Switched on where it lands.</summary>
    public SceneObject landing;
    public ParticleSystem crumbs;
    public ParticleSystem ring;

    /// <param name="place">Where the tofu is, as the interface's camera sees it.</param>
    public static void Show(TofuType type, BattleSide user, Vector3 place)
    {
        if (ObjectPool.GetObjectFromResource<TofuSplash>("Prefabs/FX/TofuSplash") is not { } splash) return;
        if (!user.isPlayer) place += splash.besideEnemy;
        Vector3 limit = GUICamera.instance!.anchorUpperRight.Position - new Vector3(splash.reach);
        splash.Object.Position = Vector3.Clamp(place, -limit, limit) with { Z = Depth };
        splash.Play(TofuLooks.Of(type), user);
    }

    void Play(TofuLook look, BattleSide user)
    {
        title.Text = Texts.Get(look.nameKey, Sheets.Abilities);
        effect.Text = Texts.Get(look.effectKey, Sheets.Abilities);
        icon.Sprite = missile.Sprite = look.icon;
        title.Color = rays.Color = ring.Color = look.color;
        crumbs.Sprites.Clear();
        crumbs.Sprites.Add(look.crumb);
        StartRoutine(Throw(PlaceOf(look.goal, user) with { Z = Depth }));
    }

    IEnumerator<Wait> Throw(Vector3 goal)
    {
        landing.SetActive(false);
        missile.Object.SetActive(true);
        missile.Object.Position = Object.Position;
        yield return missile.Object.MoveTo(goal, FlightTime).Ease(Ease.InSine);
        missile.Object.SetActive(false);
        landing.Position = goal;
        landing.SetActive(true);
    }

    static Vector3 PlaceOf(TofuLook.Goal goal, BattleSide user)
    {
        BattleSide side = goal is TofuLook.Goal.OwnFigure or TofuLook.Goal.OwnBar ? user : user.other;
        if (goal is TofuLook.Goal.OwnBar or TofuLook.Goal.OtherBar) return side.meter.middle;
        return BattleDisplayManager.instance.GetPositionInGUICamera(side.character, side.character.middle);
    }
}
