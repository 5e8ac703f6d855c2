namespace Figwick.Battle;

// The two who will fight meet on the versus panel; then it gives way to the console.
public sealed partial class PreBattleController
{
    const float VersusTime = 3, PanelOutTime = 0.35f, SlideTime = 0.25f, ConsoleTime = 1.5f;
    const int PortraitEdge = 126, OffScreen = 400;

    IEnumerator<Wait> PlayIntro()
    {
        yield return Wait.Until(() => LoadingScreenCover.allowInit);
        BattleDefinition battle = battleDefinition ??= MakeTestBattle();
        Player player = Player.instance;
        player.activeTeam.Clear();
        teamSelectScreen.Init(player, battle);
        // It comes in when it can be used.
        preBattleParty.Object.SetActive(false);
        ShowOpponents(battle);
        versusScreen.animator.Play("clash", 0);
        StartRoutine(PrepareToys(player));

        yield return Wait.Seconds(VersusTime);
        TakePanelApart();
        if (IsOnline(battle)) HideSkillRating();
        Greet(battle);
        yield return Wait.Seconds(PanelOutTime);
        versusScreen.playerPortraitSprite.Object.MoveLocalXTo(-OffScreen, SlideTime).Ease(Ease.OutSine);
        versusScreen.cover.Enabled = false;
        yield return Wait.Seconds(SlideTime);

        handheldConsole.model.Object.SetActive(true);
        WXAudioManager.PlaySound("Audio/SFX/sfx_prebattle_console", 0.25f);
        preBattleMusic.Play();
        // Nobody runs away from their first battle.
        exitButton.Object.SetActive(CoreGameTutorial.IsTutorialStepComplete(CoreGameTutorial.Step.CityBattleNPC));
        StartSharedCountdown(battle);
        teamSelectScreen.goButton.Clicked += _ => HandleOnGoClick();
        yield return Resources.ReleaseUnused();
        yield return Wait.Seconds(ConsoleTime);
        preBattleParty.Object.SetActive(true);
        hasFinishedIntro = true;
    }

    BattleDefinition MakeTestBattle() => new(BattleType.Normal)
    {
        enemyName = $"{enemyCharacterName}",
        enemyCharacterName = enemyCharacterName,
        enemyTeam = enemyCharacters.ConvertAll(data => new Character(data)),
    };

    void ShowOpponents(BattleDefinition battle)
    {
        ShowName(versusScreen.enemyNameText, battle.enemyName);
        if (battle.IsMVKBattle || IsOnline(battle)) ShowVersusProfile(battle);
        else if (GameManager.instance.npcDatabase.GetNPCDefByType(CityCharacter.DovrelType) is { } hero)
        {
            versusScreen.playerPortrait.Show(hero, "happy");
            ShowName(versusScreen.playerNameText, hero.displayName);
        }

        if (IsOnline(battle)) ShowNetworkPlayer(battle);
        else
        {
            ShowEnemyTeam(battle.enemyTeam);
            ShowEnemyCharacter(battle);
        }
    }

    void ShowEnemyCharacter(BattleDefinition battle)
    {
        if (GameManager.instance.npcDatabase.GetNPCDefByType(battle.enemyCharacterName) is not { } person) return;
        versusScreen.enemyPortrait.Show(person, person.preBattleFace);
        battle.useDefaultPreBattleSound = person.useDefaultPreBattleSounds;
        battle.soundData = person.preBattleSoundData;
        battle.countdownCharacterUID = person.countdownCharacterUID;
    }

    public void UpdateEnemyPortraits() => ShowEnemyTeam(battleDefinition!.enemyTeam);

    void ShowEnemyTeam(List<Character> team)
    {
        List<EnemyPortrait> portraits = teamSelectScreen.enemyPortraits;
        for (int i = 0; i < portraits.Count; i++)
        {
            portraits[i].Object.SetActive(i < team.Count);
            if (i < team.Count) portraits[i].Init(team[i]);
        }
        // Another player's whole party takes little more room than a team.
        portraits[0].Object.Parent!.LocalScale = new(MathF.Min(1, 3.5f / team.Count));
    }

    /// <summary>
    /// Players may call themselves anything, so a name is shown letter by letter, even if it looks like a formatting mark.
    /// </summary>
    static void ShowName(Label label, string name)
    {
        label.IsPlain = true;
        label.Text = name;
    }

    /// <summary>One a frame, so that the panel doesn't stutter.</summary>
    static IEnumerator<Wait> PrepareToys(Player player)
    {
        foreach (string path in player.activeParty.Select(character => character.characterDefinition.shopFigurePath).Distinct().ToArray())
        {
            ObjectPool.instance?.AddType(path, 1);
            yield return Wait.Frame;
        }
    }

    void TakePanelApart()
    {
        VersusScreen panel = versusScreen;
        panel.animator.Enabled = false;
        foreach (SpriteRenderer part in panel.backing) part.FadeTo(0, PanelOutTime);
        panel.vsSprite.ScaleTo(new Vector3(0, 0, 1), PanelOutTime).Ease(Ease.InBack);
        panel.playerNameText.Object.MoveLocalXTo(-OffScreen, SlideTime).Relative().Ease(Ease.InBack);
        panel.enemyNameText.Object.MoveLocalXTo(OffScreen, SlideTime).Relative().Ease(Ease.InBack);
        MoveOnto(panel.playerPortraitSprite.Object, teamSelectScreen.playerBar, -PortraitEdge);
        MoveOnto(panel.enemyPortraitSprite.Object, teamSelectScreen.enemyBar, PortraitEdge);

        static void MoveOnto(SceneObject portrait, SceneObject bar, float x)
        {
            portrait.SetParent(bar);
            portrait.MoveLocalTo(new(x, 0, portrait.LocalPosition.Z), PanelOutTime).Ease(Ease.OutSine);
            portrait.ScaleTo(0.3f * portrait.LocalScale, PanelOutTime).Ease(Ease.OutSine);
        }
    }

    /// <summary>Somebody has something to say, but not each time.</summary>
    static void Greet(BattleDefinition battle)
    {
        string path = "";
        if (battle.useDefaultPreBattleSound)
        {
            if (Random.Value < GameManager.instance.gameSettings.defaultPrebattleVOProbability)
                path = GameManager.instance.characterVODatabase.GetCharacterVOSet(CityCharacter.characterType)
                    ?.enterPrebattleClipSet.GetRandom() ?? "";
        }
        else if (battle.soundData is { soundPaths.Count: > 0 } sounds && Random.Value < sounds.probability) path = sounds.GetRandomSound();
        WXAudioManager.PlaySound(path, group: WXAudioManager.VOICEOVER_GROUP);
    }
}
