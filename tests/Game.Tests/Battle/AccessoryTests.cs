/*
 * Checks accessories in battle: how their batteries charge and drain, what their effects give and
 * take back, and how they get along with swaps, pauses, cameras and the end of a battle. Begin
 * starts a duel in which both sides bring the same accessory, and BeginWith does so with an item
 * made up from the given effects. After that Activate fills the battery, clicks and waits for the
 * intro, Hit and Swap disturb the fight, and RunDry ends the accessory's turn. One of the two
 * Begin methods must come first, because everything else goes through _duel.
 */
using System.Numerics;
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;
using static Figwick.Battle.AccessoryEffectTriggerType;
using Target = Figwick.Story.MissionTypeConfigBattle.TargetType;

namespace Figwick.Game.Tests.Battle;

public sealed class AccessoryTests : IDisposable
{
    /// <summary>
    /// Uids from the game's own item data, where the accessories run from 100 to 111.
    /// </summary>
    const int Parasol = 100, Duck = 102, JabBox = 103, Earworm = 105, Coin = 107, Popper = 108, Magnet = 109, Teddy = 110, Lens = 111;
    /// <summary>
    /// Outside that range, so the made-up item cannot be confused with a real one.
    /// </summary>
    const int MadeUp = 199;
    const string Item = "Prefabs/Accessories/Battle/BattleTeddy";

    /// <summary>
    /// Null until Begin has run. A test that begins several battles has to dispose the earlier duel
    /// itself.
    /// </summary>
    Duel _duel;

    GameDriver Game => _duel.Game;
    BattleController Battle => _duel.Battle;
    /// <summary>
    /// Both sides are looked up through the current duel, so they stay right when a test begins
    /// another one.
    /// </summary>
    BattleSide Own => Battle.playerSide;
    BattleSide Other => Battle.enemySide;

    public void Dispose() => _duel.Dispose();

    /// <summary>Begins a battle to which both sides bring this accessory.</summary>
    void Begin(int uid, Action<BattleDefinition>? prepare = null) => _duel = new(3, battle =>
    {
        // Set before prepare runs, so that a test can still give one side a different accessory.
        battle.accessoryUID = battle.enemyAccessoryUID = uid;
        prepare?.Invoke(battle);
    }, new AbilityData
    {
        uid = 900, animName = "attack", targetCount = TargetCount.Single, targetType = TargetType.Enemy, rangedIntValue1 = new(10, 10),
    });

    /// <summary>
    /// The item joins the database while the duel is being prepared, before the battle looks up its
    /// uid. Its health range of 100 to 150 means that 100 is a full battery and 150 the most it can
    /// hold.
    /// </summary>
    void BeginWith(params AccessoryItemEffect[] effects) => Begin(MadeUp, _ => GameManager.instance.itemDatabase.items.Add(
        new AccessoryItemDefinition
        {
            uid = MadeUp, maxHealthLowest = 100, maxHealthHighest = 150, effects = [.. effects],
            prefabPath = Item, introAnimation = "intro",
        }));

    BattleSide SideOf(bool isPlayer) => isPlayer ? Own : Other;
    /// <summary>
    /// Whoever stands in front at this moment. Keep the result in a variable if the figure is still
    /// needed after a swap or a fall.
    /// </summary>
    static Character Front(BattleSide side) => side.character.character!;
    static int[] Health(BattleSide side) => [.. side.party.Select(figure => figure.hitPoints)];
    /// <summary>
    /// A hit without an attacker or an ability, so only the victim's side has a part in it.
    /// </summary>
    static void Hit(BattleSide side, int damage) => Front(side).DoDamage(new(damage, ImpactType.Normal, isKillingBlow: true));
    static void Add(BattleSide side, StatusEffect effect) => StatusEffectManager.instance.AddActionMeterStatusEffect(side.meter, effect);

    /// <summary>
    /// The numbers that can be read on the screen now. They are sorted as text, so "10" comes
    /// before "5".
    /// </summary>
    static string[] Numbers() => [.. SceneObject.FindComponents<DamageText>()
        .Where(text => text is { isLegible: true, isNumber: true }).Select(text => text.damageText.Text).Order()];

    /// <summary>
    /// Returns at once if the battle is not waiting, so a wait that is still to come needs a few
    /// frames first.
    /// </summary>
    void Settle() => Game.RunUntil(() => !Battle.waiting, 20);

    /// <summary>
    /// The assertion makes a refused click fail here and not later in a puzzling way. Tests that
    /// expect a refusal call ClickAccessory themselves.
    /// </summary>
    void Activate(BattleSide side)
    {
        side.accessoryButton.AddChargeHealthPercentage(100, triggerElectricityFX: false, shake: false);
        side.accessoryButton.ClickAccessory();
        Assert.True(side.accessoryButton.isActivated);
        Settle();
    }

    /// <summary>
    /// An empty battery does not finish the work on the spot; effects are taken back by the time
    /// isAtWork is false.
    /// </summary>
    void RunDry(BattleSide side)
    {
        side.accessoryButton.UpdateChargeHealth(0);
        Game.RunUntil(() => !side.accessoryButton.accessory!.isAtWork);
    }

    void Swap(BattleSide side)
    {
        side.portraits.SelectCharacter(side.party[1]);
        // Gives the swap time to make the battle wait, as Settle would otherwise return before it
        // has begun.
        Game.Step(2);
        Settle();
    }

    /// <summary>
    /// The opponent goes first and must leave both counts at 0. Then the player does the same and
    /// brings each to 1, below the 2 that would complete a goal.
    /// </summary>
    [Fact]
    public void Missions_count_only_the_players_accessories_and_batteries()
    {
        BeginWith();
        // Only the access matters here; the value is not used.
        _ = CommunicatorManager.instance;
        var mission = new Mission
        {
            uid = 7001, type = MissionType.Side, sideType = MissionSideType.Battle,
            battleConfigs =
                [new() { targetType = Target.UseAccessory, count = 2 }, new() { targetType = Target.CollectBatteries, count = 2 }],
        };
        // The definition must be in the database before the player is given the mission by its
        // uid.
        GameManager.instance.communicatorDatabase.missions.Add(mission);
        Player.instance.AddMission(mission.uid);
        int[] counts = Player.instance.GetMissionData(mission.uid)!.configBattleCounts;
        foreach ((BattleSide side, int counted) in new[] { (Other, 0), (Own, 1) })
        {
            Activate(side);
            BattleObjectManager.instance.SpawnBatteryAt(default, side.isPlayer);
            BattleObjectManager.instance.GetObject<BatteryPickup>()!.ForceCollect();
            Game.Run(2);
            Assert.Equal([counted, counted], counts);
        }
    }

    [Fact]
    public void The_battery_charges_is_tapped_drains_and_charges_again()
    {
        BeginWith();
        AccessoryBattleButton button = Own.accessoryButton;
        // It charges by itself at about half a percent a second: 5% after 10 seconds, and below 1%
        // again after the turn until 2 seconds have passed.
        Game.Run(10.1f);
        Assert.Equal("5%", button.chargeHealthText.Text);
        Game.Tap("PlayerAccessory/Slide/Touch");
        Assert.False(button.isActivated);

        // 500 percent is far more than fits, so the charge stops at the item's highest health,
        // 150.
        button.AddChargeHealthPercentage(500, triggerElectricityFX: true, shake: true);
        Assert.Equal(("150%", true), (button.chargeHealthText.Text, button.animator.GetBool("isFull")));
        // While someone holds the button a tap does nothing, even with a full battery. The same
        // holder has to release it.
        button.Hold(this);
        Game.Tap("PlayerAccessory/Slide/Touch");
        Assert.False(button.isActivated);
        button.Release(this);
        Game.Tap("PlayerAccessory/Slide/Touch");
        Game.Run(1);
        Assert.Equal((true, true, true, 150), (button.isActivated, Battle.waiting, Own.camera.isFullscreen, button.currentChargeHealth));

        Settle();
        Assert.Same(Own.character.cameraController, Own.camera.animator.States);
        // Timing starts after the intro, and the full 150 lasts 30 seconds from here, so the intro
        // itself costs no charge.
        double start = Time.Now;
        Game.RunUntil(() => !button.isActivated, 40);
        Assert.InRange(Time.Now - start, 29.9, 30.1);
        Game.Run(2.1f);
        Assert.Equal((false, "1%"), (button.accessory!.accessoryBattleItem.Object.IsActive, button.chargeHealthText.Text));
    }

    /// <summary>
    /// Draining goes by time and not by frames.
    /// </summary>
    [Fact]
    public void On_a_slow_machine_it_lasts_no_longer_and_loses_nothing_in_a_pause()
    {
        const double SlowFrame = 0.08;
        Begin(Popper);
        Activate(Own);
        float full = Own.accessoryButton.currentFillAmount;
        for (int i = 0; i < 30; i++) Game.World.Step(SlowFrame);
        float charge = Own.accessoryButton.currentChargeHealth;
        // 30 frames of 0.08 are 2.4 seconds. The drain rate is in seconds per percent, so dividing
        // by it gives the percentage that should be gone.
        Assert.Equal(30 * SlowFrame / Own.accessoryButton.itemDef!.batteryDrainRate, (full - Own.accessoryButton.currentFillAmount) * 100, 1.5);
        // A second in the pause must leave the charge exactly as it was.
        PauseManager.instance!.Pause();
        Game.Run(1);
        Assert.Equal((true, charge), (Own.accessoryButton.isActivated, Own.accessoryButton.currentChargeHealth));
    }

    /// <summary>
    /// A long press is a question and not a use. Neither the release nor the tap that closes the
    /// box may start the accessory, and time must run at normal speed afterwards. The size of the
    /// team should make no difference.
    /// </summary>
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void A_long_press_on_a_full_battery_explains_it_until_the_darkness_is_tapped_and_leaves_it_full(int teamSize)
    {
        Begin(Teddy, battle => battle.playerTeamOverride = battle.playerTeamOverride![..teamSize]);
        Own.accessoryButton.AddChargeHealthPercentage(100, triggerElectricityFX: false, shake: false);
        Game.Run(1);
        Game.Press("PlayerAccessory/Slide/Touch");
        Game.Run(1);
        Game.Release();
        AccessoryInfoBox box = SceneObject.FindComponent<AccessoryInfoBox>()!;
        Assert.Contains("25%", box.descriptionText.Text);
        Game.Tap(new Vector2(0, 100));
        Game.Step();
        Assert.Equal((1, false, false), (Time.Scale, box.Object.IsActive, Own.accessoryButton.isActivated));
    }

    /// <summary>
    /// The battle is already waiting when the accessory starts. Nobody here calls ForceEndWaiting,
    /// so Settle returns only because the intro ends the wait.
    /// </summary>
    [Fact]
    public void Who_has_made_the_battle_wait_for_it_leaves_the_end_of_that_to_its_intro()
    {
        Begin(Teddy);
        Battle.ForceStartWaiting(useDisabledVisuals: true);
        Own.accessoryButton.UpdateChargeHealth(30);
        // Starts it at a charge of 30, where a click would not do.
        Own.accessoryButton.ForceActivateAccessory();
        Game.Run(1);
        Assert.True(Own.camera.isFullscreen);
        Settle();
        Assert.False(Own.camera.isFullscreen);
    }

    /// <summary>
    /// The damage of 100 is enough to fell the front figure, but it must still be standing when the
    /// intro is over.
    /// </summary>
    [Fact]
    public void A_blow_that_comes_with_it_lands_after_its_intro()
    {
        BeginWith(new AccessoryItemEffect
        {
            effectType = ModChipEffectType.DoDamage, targetType = TargetType.Enemy, intValue = 100, intValue3 = 1,
        });
        Activate(Own);
        Assert.Equal(Other.party[0], Front(Other));
        // No assertion follows: the test passes once the next figure is in front and the battle
        // goes on.
        Game.RunUntil(() => Front(Other) == Other.party[1] && !Battle.waiting);
    }

    /// <summary>
    /// Such a uid leaves the button uninitialised. Charging and clicking it must then do nothing,
    /// not even make the battle wait.
    /// </summary>
    [Theory, InlineData(-1), InlineData(1), InlineData(777)]
    public void What_names_no_accessory_is_none(int uid)
    {
        Begin(uid);
        Own.accessoryButton.AddChargeHealthPercentage(100, triggerElectricityFX: true, shake: true);
        Own.accessoryButton.ClickAccessory();
        Assert.Equal((false, 0, false), (Own.accessoryButton.isInitialized, Own.accessoryButton.currentFillAmount, Battle.waiting));
    }

    /// <summary>
    /// Runs through the whole range of uids, two turns each, and then looks for bonuses, raised
    /// health and effects that were not taken back.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Each_accessory_does_its_turn_twice_and_leaves_nothing_behind(bool isPlayer)
    {
        for (int uid = 100; uid <= 111; uid++)
        {
            // There is no duel yet on the first round.
            _duel?.Dispose();
            Begin(uid);
            BattleSide side = SideOf(isPlayer);
            for (int turn = 0; turn < 2; turn++)
            {
                Activate(side);
                // Gives accessories that react to damage a reason to act.
                Hit(side, 2);
                Game.RunUntil(() => !side.accessoryButton.accessory!.isAtWork, 60);
            }
            Character figure = Front(side);
            // The uid stands on both sides of the comparison so that a failure tells which
            // accessory it was.
            Assert.Equal((uid, 0, 0, 100),
                (uid, figure.tempLuckBonus + figure.tempDodgeBonus, side.meter.fillSpeedBonus, figure.maxHitPoints));
            Game.RunUntil(() => !Battle.waiting && !side.camera.isPlaying && side.other.meter.statusEffects.Count == 0);
        }
    }

    /// <summary>
    /// Of 10 damage the figure takes 5, and the other 5 come off the battery.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_parasol_takes_half_of_a_hit_and_both_numbers_can_be_read(bool isPlayer)
    {
        Begin(Parasol);
        BattleSide side = SideOf(isPlayer);
        Activate(side);
        float charge = side.accessoryButton.currentChargeHealth;
        Hit(side, 10);
        Assert.Equal((95, charge - 5), (Front(side).hitPoints, side.accessoryButton.currentChargeHealth));
        Game.Run(0.3f);
        Assert.Equal(["10", "5"], Numbers());
    }

    /// <summary>
    /// A flying figure is missed, and a miss must not use up what would have protected it. Both
    /// orders are tried, since the flight may begin before or after the protections are in place.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void What_misses_a_flier_touches_neither_parasol_nor_bubble(bool isAloftFirst)
    {
        Begin(Parasol);
        var flight = new Flight(Front(Own), Own.meter, Own.camera, 900, 60, null);
        if (isAloftFirst) TakeOff();
        Activate(Own);
        var bubble = new ProtectionBubble("", Own.meter, 60, bubbleHealth: 10, healOnEnd: 0, null);
        Add(Own, bubble);
        if (!isAloftFirst) TakeOff();
        float charge = Own.accessoryButton.currentChargeHealth;
        // As much as the bubble can hold, so a hit that reached it would remove it.
        Hit(Own, 10);
        Assert.Equal((100, charge), (Front(Own).hitPoints, Own.accessoryButton.currentChargeHealth));
        Assert.Equal((false, false), (flight.isRemoved, bubble.isRemoved));

        void TakeOff() => StatusEffectManager.instance.AddCharacterStatusEffect(Front(Own), flight);
    }

    /// <summary>
    /// The battery pays for one blow once, even if that blow is meant for three. The parasol splits
    /// the 10 into 5 and 5; the duck shields nothing, so the figure and the battery both lose the
    /// full 10.
    /// </summary>
    [Theory, InlineData(Parasol, 95, 5), InlineData(Duck, 90, 10)]
    public void What_hits_a_whole_team_comes_off_the_battery_once(int uid, int health, int lost)
    {
        Begin(uid);
        Activate(Own);
        float charge = Own.accessoryButton.currentChargeHealth;
        // Marked as an ability against all, though only the front figure receives it here.
        Front(Own).DoDamage(new(Front(Other), Front(Own)) { damage = 10, abilityData = new() { targetCount = TargetCount.All } });
        Assert.Equal((health, charge - lost), (Front(Own).hitPoints, Own.accessoryButton.currentChargeHealth));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_popper_shares_ten_among_a_team_while_the_battle_waits(bool isPlayer)
    {
        Begin(Popper);
        BattleSide side = SideOf(isPlayer);
        Activate(side);
        Game.RunUntil(() => Front(side.other).hitPoints < 100);
        // 10 among three is 4, 3 and 3, with the odd point for the one in front.
        Assert.Equal([96, 97, 97], Health(side.other));
        Assert.Equal(["3", "3", "4"], Numbers());
        Assert.True(Battle.waiting);

        // The second bang fells the one in front and the one who would have come next.
        side.other.party[0].hitPoints = side.other.party[1].hitPoints = 1;
        Settle();
        // With the first two gone the third must come forward, not the second who was next in
        // line.
        Assert.Equal(side.other.party[2], Front(side.other));
        Game.Run(2);
        // One model for each side: those of the fallen must not be left in the scene.
        Assert.Equal(2, SceneObject.FindComponents<BattleCharacter>().Count(model => model.character is not null));
    }

    /// <summary>
    /// Two sounds compete with the theme. When the popper is done it must not start the theme while
    /// the dance is still playing; the theme returns only after the dance.
    /// </summary>
    [Fact]
    public void A_dance_that_begins_while_the_popper_hushes_the_theme_is_all_that_is_heard_afterwards()
    {
        Begin(Popper, battle => battle.arenaUID = 4);
        AudioSource theme = WXAudioManager.instance!.GetAudioSourceById("battleTheme")!;
        Activate(Own);
        Game.RunUntil(() => theme.IsPaused);
        Add(Other, new ActionMeterSpeedModifier(Other.meter, 1, 3, null));
        Game.RunUntil(() => Battle.waiting);
        Settle();
        Assert.Equal((true, false), (WXAudioManager.instance.GetAudioSourceById("danceloop")!.IsPlaying, theme.IsPlaying));
        Game.RunUntil(() => theme.IsPlaying);
    }

    /// <summary>
    /// Animation events move the item, and the camera has to keep the same distance to it, both in
    /// the middle and back at home.
    /// </summary>
    [Fact]
    public void An_item_goes_to_the_middle_and_back_with_its_shot_following()
    {
        Begin(Popper);
        Activate(Other);
        Game.RunUntil(() => Battle.waiting);
        Game.Run(0.6f);
        AccessoryBattleItem item = Other.accessoryButton.accessory!.accessoryBattleItem;
        (Vector3 home, Vector3 view) = (item.Object.Position, Other.camera.offset.Position - item.Object.Position);
        // Home and view were measured before the first event, as they are what the later positions
        // are compared with.
        foreach ((string text, Vector3 place) in new[] { ("centerBattleItem", Vector3.Zero), ("resetBattleItemPos", home) })
        {
            item.animatorEventListener.HandleEvent(new() { Text = text });
            Game.Step(2);
            Assert.InRange(Vector3.Distance(place, item.Object.Position), 0, 0.01f);
            Assert.InRange(Vector3.Distance(place + view, Other.camera.offset.Position), 0, 0.01f);
        }
    }

    [Fact]
    public void A_timed_blow_that_fells_a_figure_brings_on_the_next_one_only()
    {
        Begin(Earworm);
        Activate(Own);
        // Any blow will now fell the figure, so the next timed one brings about the change.
        Front(Other).hitPoints = 1;
        Game.RunUntil(() => Battle.waiting);
        Settle();
        Assert.Equal(Other.party[1], Front(Other));
        // The others are untouched: the blow that felled the first must not also reach the one who
        // takes its place.
        Assert.Equal([0, 100, 100], Health(Other));
    }

    [Fact]
    public void Bonuses_go_back_from_who_got_them_as_often_as_they_were_given()
    {
        Begin(Teddy);
        Activate(Own);
        Character first = Front(Own), second = Own.party[1];
        Hit(Own, 60);
        Hit(Own, 60);
        // The item adds 25 health, so 125 - 60 - 60 leaves 5.
        Assert.Equal((5, 125, 4), (first.hitPoints, first.maxHitPoints, first.tempAttackBonus));

        Swap(Own);
        // Taking back 25 from 5 would kill the figure, so it stops at 1. The bonuses then belong
        // to the one who came in.
        Assert.Equal((1, 100, 0), (first.hitPoints, first.maxHitPoints, first.tempAttackBonus));
        Assert.Equal(125, second.hitPoints);
        RunDry(Own);
        Assert.Equal((100, 100, 0), (second.hitPoints, second.maxHitPoints, second.tempAttackBonus));
    }

    /// <summary>
    /// The opponent is swapped while the effect lasts, so the malus has to come off the figure that
    /// carries it. Taken from the wrong one it would leave a -5 and a +5 behind.
    /// </summary>
    [Fact]
    public void What_was_put_on_an_opponent_is_taken_off_that_one_and_a_fill_stays()
    {
        BeginWith(
            new() { effectType = ModChipEffectType.StatBonus, statType = CharacterStatType.Luck, intValue = -5,
                targetType = TargetType.Enemy },
            new() { effectType = ModChipEffectType.ActionMeter, actionMeterEffect = ActionMeterEffect.Fill, floatValue = 0.5f });
        Activate(Own);
        Assert.Equal(-5, Other.party[0].tempLuckBonus);
        Swap(Other);
        RunDry(Own);
        Assert.Equal([0, 0, 0], Other.party.Select(figure => figure.tempLuckBonus));
        // A fill happens once and is not taken back with the bonuses.
        Assert.InRange(Own.meter.progress, 0.5f, 0.6f);
    }

    /// <summary>
    /// Only the front figures are given the right faction or tag. They get the larger bonus, 35 and
    /// 5, and those who replace them the ordinary one, 20 and 3.
    /// </summary>
    [Fact]
    public void The_duck_knows_a_faction_and_the_coin_a_tag()
    {
        Begin(Duck, battle =>
        {
            List<CharacterDefinition> kinds = GameManager.instance.characterDatabase.characters;
            battle.playerTeamOverride![0] = new(1, kinds.First(kind => kind.characterFaction == CharacterFaction.Vorlans));
            battle.enemyTeam[0] = new(1, kinds.First(kind => kind.tags.Contains("OMRIK")));
            battle.enemyAccessoryUID = Coin;
        });
        Activate(Own);
        Activate(Other);
        Assert.Equal((35, 5), (Front(Own).tempDodgeBonus, Other.meter.fillSpeedBonus));
        Swap(Own);
        Swap(Other);
        Assert.Equal((20, 3), (Front(Own).tempDodgeBonus, Other.meter.fillSpeedBonus));

        Add(Other, new ActionMeterSpeedModifier(Other.meter, -1, 1, null));
        // A speed effect takes the place of the accessory's bonus and is not added to it;
        // otherwise this would be 3 - 1 = 2.
        Assert.Equal(-1, Other.meter.fillSpeedBonus);
        Game.Run(1.1f);
        // Once the effect has run out, the accessory's speed and the look of the meter must both
        // be back.
        Assert.Equal((3, "VYG_battlebar_bar_dance"), (Other.meter.fillSpeedBonus, Other.meter.backSprite.SpriteName));
    }

    [Fact]
    public void The_magnet_takes_charge_from_the_other_side()
    {
        Begin(Magnet);
        Activate(Own);
        Other.accessoryButton.UpdateChargeHealth(10);
        // The expected value fits a loss of 3: 10 - 3 = 7, plus 0.9 to 1.2 from its own charging,
        // is 7.9 to 8.2, or 8.05 give or take 0.15.
        Game.Run(2.9f);
        // It has charged by itself meanwhile, by 3 or 4 percent of 30.
        Assert.Equal(8.05f, Other.accessoryButton.currentChargeHealth, 0.16f);
    }

    [Fact]
    public void Two_lenses_each_put_their_own_effect_back_but_not_against_immunity()
    {
        Begin(Lens);
        Activate(Own);
        Activate(Other);
        Game.Step(2);
        Hit(Other, 7);
        // The opponent's lens turns a hit of 7 into 11.
        Assert.Equal(89, Front(Other).hitPoints);

        Other.meter.RemoveStatusEffect<AmplifyDamageAccessory>();
        Add(Other, new Immunity(Other.meter, 1, null));
        int tries = 0;
        // Subscribed after the immunity was added, so that one is not counted.
        Other.meter.StatusEffectAdded += _ => tries++;
        RunDry(Other);
        Game.Run(1.5f);
        // One try in all: none is wasted while the immunity lasts, and the first one after it
        // succeeds.
        Assert.Equal((1, true), (tries, Other.meter.HasStatusEffect<AmplifyDamageAccessory>()));
        // The lens that has run dry does not put its own effect back.
        Assert.False(Own.meter.HasStatusEffect<AmplifyDamageAccessory>());
    }

    [Fact]
    public void Whoever_is_rid_of_the_lens_no_longer_looks_vulnerable()
    {
        Begin(Lens);
        Activate(Own);
        Game.Run(1);
        Assert.True(LooksVulnerable());
        // The immunity comes before the removal, so that the lens cannot renew its effect in
        // between.
        Add(Other, new Immunity(Other.meter, 3, null));
        Other.meter.RemoveStatusEffect<AmplifyDamageAccessory>();
        Game.Run(2);
        Assert.False(LooksVulnerable());
        // Once the immunity is over the lens works again, and the look has to return with it.
        Game.RunUntil(LooksVulnerable, 2);

        static bool LooksVulnerable() =>
            SceneObject.FindComponents<ParticleSystem>().Exists(one => one is { IsActiveAndEnabled: true, Object.Name: "Shields" });
    }

    /// <summary>
    /// The blocker stops the friendly effect and the flight the hostile one; both obstacles last 3
    /// seconds in either case. While they last nothing may be added, and afterwards it takes a
    /// single try.
    /// </summary>
    [Theory, InlineData(TargetType.Friendly, StatusEffectName.Cuteness), InlineData(TargetType.Enemy, StatusEffectName.AmplifyDamage)]
    public void An_effect_is_not_tried_again_and_again_against_a_blocker_or_a_flier(TargetType target, StatusEffectName name)
    {
        BeginWith(new AccessoryItemEffect
        {
            effectType = ModChipEffectType.StatusEffect, statusEffect = name, targetType = target, autoReapplyEffect = true,
            floatValue = 1, statusEffectData = new() { floatValue1 = 1, floatValue2 = 2 },
        });
        Activate(Own);
        Add(Own, new HealBuffBlocker(Own.meter, 3, null));
        var flight = new Flight(Front(Other), Other.meter, Other.camera, 900, 3, null);
        StatusEffectManager.instance.AddCharacterStatusEffect(Front(Other), flight);
        int tries = 0;
        // Counting starts when the obstacles are in place, so the first effect and the obstacles
        // themselves are left out.
        Own.Aim(target)!.meter.StatusEffectAdded += _ => tries++;
        Game.Run(2.5f);
        Assert.Equal(0, tries);
        Game.RunUntil(() => tries == 1);
    }

    /// <summary>
    /// Both sides carry a speed effect when the accessory starts, and neither may be left. The
    /// immunity then goes with the battery, but the stun has a duration of its own and stays.
    /// </summary>
    [Fact]
    public void Immunity_washes_both_sides_first_and_a_stun_outlasts_its_accessory()
    {
        BeginWith(
            new() { effectType = ModChipEffectType.StatusEffect, statusEffect = StatusEffectName.Immunity, statusEffectData = new() },
            new()
            {
                effectType = ModChipEffectType.StatusEffect, statusEffect = StatusEffectName.ActionMeterDisabler,
                targetType = TargetType.Enemy, floatValue = 9,
            });
        Add(Own, new ActionMeterSpeedModifier(Own.meter, -1, 9, null));
        Add(Other, new ActionMeterSpeedModifier(Other.meter, 1, 9, null));
        Activate(Own);
        Assert.IsType<Immunity>(Assert.Single(Own.meter.statusEffects));
        RunDry(Own);
        Assert.Empty(Own.meter.statusEffects);
        Assert.IsType<ActionMeterDisabler>(Assert.Single(Other.meter.statusEffects));
    }

    /// <summary>
    /// No frame passes between the empty battery and the next use, so the old turn ends and the new
    /// one begins in the same frame.
    /// </summary>
    [Fact]
    public void Used_again_in_the_frame_in_which_its_last_turn_ends_it_takes_another_one()
    {
        BeginWith(new AccessoryItemEffect { effectType = ModChipEffectType.StatBonus, statType = CharacterStatType.Attack, intValue = 2 });
        Activate(Own);
        Battle.ForceStartWaiting(useDisabledVisuals: true);
        Own.accessoryButton.UpdateChargeHealth(0);
        Battle.ForceEndWaiting();
        Activate(Own);
        Game.Run(0.5f);
        // 2 and not 4 or 0: the old bonus was taken back, the new one was given, and the old
        // ending did not stop the new turn.
        Assert.Equal((true, 2), (Own.accessoryButton.accessory!.isAtWork, Front(Own).tempAttackBonus));
    }

    /// <summary>
    /// Each answer is itself a hit that the other side answers. They must fade until they stop, or
    /// the battle would never go on.
    /// </summary>
    [Fact]
    public void Two_jab_boxes_answer_each_other_ever_more_weakly()
    {
        Begin(JabBox);
        Activate(Own);
        Activate(Other);
        List<int> hits = [];
        // Both sides write to one list, so it shows the blows in the order in which they landed.
        Front(Own).DamageReceived += hit => hits.Add(hit.damage);
        Front(Other).DamageReceived += hit => hits.Add(hit.damage);
        Hit(Own, 10);
        Game.Run(6);
        Assert.Equal([10, 5, 2, 2, 1, 1], hits);
        Assert.False(Battle.waiting);
    }

    [Fact]
    public void An_answer_whose_battery_has_run_dry_meanwhile_gives_the_battle_back()
    {
        Begin(JabBox);
        Activate(Other);
        // Empties the battery at the moment of the hit that calls for an answer. The accessory
        // must still finish its work and end the wait.
        Front(Other).DamageReceived += _ => Other.accessoryButton.UpdateChargeHealth(0);
        _duel.Press(1);
        Game.RunUntil(() => !Other.accessoryButton.accessory!.isAtWork && !Battle.waiting);
        Assert.Empty(Other.meter.statusEffects);
    }

    /// <summary>
    /// The 100 damage in return would fell the attacker in the middle of its own ability, so it has
    /// to come after the end.
    /// </summary>
    [Fact]
    public void Damage_in_return_for_a_hit_waits_for_the_end_of_the_ability()
    {
        BeginWith(new AccessoryItemEffect
        {
            accessoryTriggerType = OnCharacterDamageTaken, effectType = ModChipEffectType.DoDamage, targetType = TargetType.Enemy,
            intValue = 100, intValue3 = 1, boolValue = true,
        });
        Activate(Other);
        // Starts at 0, so the 100 below also proves that the event was raised.
        int healthAtEnd = 0;
        Own.meter.AbilityFinished += (_, figure, _) => healthAtEnd = figure.hitPoints;
        _duel.Press(1);
        Game.RunUntil(() => Front(Own) == Own.party[1] && !Battle.waiting);
        Assert.Equal(100, healthAtEnd);
    }

    /// <summary>
    /// Exactly one of the four flags is set in each case and the four numbers are all 1, so the
    /// flag alone decides what may drop.
    /// </summary>
    [Theory, InlineData(0, typeof(HeartPickup)), InlineData(1, typeof(FirePickup))]
    [InlineData(2, typeof(TofuPickup)), InlineData(3, typeof(BatteryPickup))]
    public void A_drop_is_one_of_those_that_are_allowed(int allowed, Type dropped)
    {
        BeginWith(new AccessoryItemEffect
        {
            accessoryTriggerType = OnXSecondsElapsed, timerDuration = new(0.5f, 0.5f), effectType = ModChipEffectType.DropItem,
            boolValue = allowed == 0, boolValue2 = allowed == 1, boolValue3 = allowed == 2, boolValue4 = allowed == 3,
            intValue = 1, intValue2 = 1, intValue3 = 1, intValue4 = 1,
        });
        Activate(Own);
        Game.Run(1.2f);
        // Tofu is looked for separately, as a fallback for objects without a BattlePickup.
        Assert.IsType(dropped, Assert.Single(BattleObjectManager.instance.GetAllObjects<Component>()
            .Select(part => (Component?)part.GetComponent<BattlePickup>() ?? part.GetComponent<TofuPickup>())));
    }

    /// <summary>
    /// The player's accessory is at work and the opponent's has just started when the player
    /// leaves. The figure outlives the battle, so raised health and bonuses must be off it by then.
    /// </summary>
    [Theory, InlineData(0.8f), InlineData(6.8f)]
    public void Leaving_in_the_middle_of_intro_or_scene_takes_everything_back(float after)
    {
        Begin(Teddy, battle => battle.enemyAccessoryUID = Popper);
        Activate(Own);
        Other.accessoryButton.UpdateChargeHealth(60);
        Other.accessoryButton.ClickAccessory();
        Game.Run(after);
        Assert.True(Battle.waiting);
        (Character figure, BattleController battle) = (Front(Own), Battle);
        Game.Tap("Pause");
        Game.Run(1);
        Game.Tap("PauseScreen/Home");
        // The controller was kept in a variable to be asked whether it is gone; a destroyed object
        // counts as false.
        Game.RunUntil(() => !battle);
        Assert.Equal((100, 100, 0), (figure.hitPoints, figure.maxHitPoints, figure.tempAttackBonus));
    }

    [Fact]
    public void After_a_defeat_the_same_accessory_comes_along_again_with_an_empty_battery()
    {
        Begin(Duck);
        Activate(Own);
        Activate(Other);
        BattleController lost = Battle;
        // From the back, so that the front figure falls last and nobody is left to replace it.
        foreach (Character figure in Enumerable.Reverse(Own.party)) figure.hitPoints = 0;
        Game.RunUntil(() => lost.battleEnded);
        Game.Run(3);
        Game.Tap("Panel/Retry");
        Game.RunUntil(() => !lost && BattleController.instance is { battleStarted: true }, 30);
        // The retry makes a new controller, so the sides are taken from the current instance.
        foreach (BattleSide side in new[] { BattleController.instance!.playerSide, BattleController.instance.enemySide })
            Assert.Equal((Duck, false, 0, 0), (side.accessoryButton.accessoryUid, side.accessoryButton.isActivated,
                side.accessoryButton.currentChargeHealth, Front(side).tempDodgeBonus));
    }

    /// <summary>
    /// When the network decides, an empty battery does not end the turn by itself, and a click on a
    /// full one does not begin it.
    /// </summary>
    [Fact]
    public void Without_an_answer_from_the_network_it_neither_begins_nor_ends()
    {
        Begin(Teddy);
        Activate(Other);
        Activate(Own);
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Network;
        Own.accessoryButton.UpdateChargeHealth(0);
        Assert.True(Own.accessoryButton.isActivated);

        // Ends the turn directly, so that the beginning can be tried next.
        Own.accessoryButton.Expire();
        Own.accessoryButton.AddChargeHealthPercentage(100, triggerElectricityFX: false, shake: false);
        Own.accessoryButton.ClickAccessory();
        Game.Step();
        Assert.Equal((false, false), (Own.accessoryButton.isActivated, Battle.waiting));
    }

    /// <summary>
    /// Each of the three items uses an animation that lacks an event its role needs, and the check
    /// must name that event. In the last two the intro is sound, so the mistake found first is the
    /// one in question.
    /// </summary>
    [Fact]
    public void The_content_check_knows_what_the_battle_waits_for()
    {
        // A battle without accessories, begun only to have the game running for the check.
        Begin(-1);
        Assert.Contains("\"outro\"", Check(new() { prefabPath = Item, introAnimation = "flinch" }));
        Assert.Contains("\"completeCameraAnim\"", Check(new()
        {
            prefabPath = Item, introAnimation = "intro", animationCues = [new() { animation = "flinch", triggerBattleWait = true }],
        }));
        Assert.Contains("\"hit\"", Check(new()
        {
            prefabPath = Item, introAnimation = "intro",
            effects = [new() { statusEffect = StatusEffectName.Counterattack, statusEffectData = new() { stringValue1 = "flinch" } }],
        }));

        static string? Check(AccessoryItemDefinition accessory) =>
            AccessoryCheck.Ask(accessory).Select(answer => answer.Mistake).FirstOrDefault(mistake => mistake is not null);
    }
}
