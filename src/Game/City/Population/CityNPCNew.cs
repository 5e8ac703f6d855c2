namespace Figwick.City;

/// <summary>What is seen of somebody in the street: a puppet or a still picture, an icon for the map, and a bubble for missions.</summary>
public sealed class CityNPCNew : Component
{
    const string MissionSpriteName = "gui_citynotifiers_missionbubble";

    /// <summary>Answers a tap with its state "NPC_City_tap".</summary>
    public Animator? animator;
    public SpriteRenderer? staticSprite;
    public Landmark? landmark;
    /// <summary>The bubble that offers a mission.</summary>
    public SceneObject? iconHolder;
    /// <summary>Takes no taps itself. It only tells how large the person is, for the collider of the object above it.</summary>
    public SolidCollider? boxCollider;

    public LayeredControllerKit? animatorController => field ??= Object.GetComponentBelow<LayeredControllerKit>(inactiveToo: true);
    public Renderer? iconRenderer => field ??= iconHolder?.GetComponentBelow<Renderer>(inactiveToo: true);

    public bool isFlipped
    {
        get;
        private set
        {
            field = value;
            animatorController?.isFlipped = value;
            staticSprite?.Object.LocalEuler = new(0, value ? 180 : 0, 0);
        }
    }

    public void Flip() => isFlipped = true;

    public void Face(SceneObject target, NPCDefinition? person)
    {
        if (person is not { prefabPreventFlip: false } || Camera.Main is not { } camera) return;
        bool looksLeft = camera.WorldToViewport(Object.Position).X > camera.WorldToViewport(target.Position).X;
        isFlipped = looksLeft != person.prefabFacingLeft;
    }

    /// <summary>Lets the person mutter now and then, if they have anything to mutter.</summary>
    public void GiveVoice(NPCDefinition? person)
    {
        if (person is not { cityIdleSFX.Count: > 0 } || Object.GetComponentBelow<CityIdleVoice>(inactiveToo: true)) return;
        Resources.Load<SceneObject>("Prefabs/FX/CityIdleAudioFX")!.Copy(Object).GetComponent<CityIdleVoice>()!.person = person;
    }

    public void PlayTap()
    {
        if (!animator) return;
        animator.Play("NPC_City_tap", 0);
        WXAudioManager.PlaySound("Audio/SFX/sfx_city_touchnpc");
    }

    /// <summary>The icon for the map isn't affected.</summary>
    public void SetVisible(bool isVisible)
    {
        animatorController?.animator.renderersEnabled = isVisible;
        staticSprite?.Visible = isVisible;
        iconRenderer?.Visible = isVisible;
    }

    /// <summary>
    /// Shows the bubble, and its picture as the icon, if this is a side mission which the player has never had. -1 stands for no mission.
    /// </summary>
    public void ShowMissionOffer(int missionUID)
    {
        if (!iconHolder) return;
        bool isOffered = missionUID >= 0
            && !Player.instance.HasActiveMission(missionUID) && !Player.instance.HasMissionCompleted(missionUID)
            && GameManager.instance.communicatorDatabase.GetMission(missionUID) is { type: MissionType.Side };
        iconHolder.SetActive(isOffered);
        if (!landmark || NewsFlashMark.IsOn(landmark)) return;
        if (isOffered) landmark.Show(MissionSpriteName);
        else landmark.ResetSpriteIcon();
    }

    protected override void OnCreated() => (boxCollider ??= GetComponent<SolidCollider>())?.Enabled = false;

    protected override void OnStart()
    {
        if (animatorController) DayNightCard.instance?.AddAnimationControllerToTint(animatorController);
        if (staticSprite) DayNightCard.instance?.AddSpriteToTint(staticSprite);
    }
}
