/*
 * Runs a two-a-side Duel and reads back what reaches the screen: the white flash, the time scale,
 * the split cameras, the damage numbers, the countdown, the camera shake and the ice bar. The
 * constructor keeps the duel's battle and its split cameras for all tests. Each test triggers one
 * event directly, often without playing a whole ability, lets the game run for a set time and
 * compares the visible state with the one before or with fixed values.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>What the player sees of a fight: cameras, figures, numbers.</summary>
public sealed class BattleViewTests : IDisposable
{
    /// <summary>
    /// Name of the tween that brings the time scale back after a knock-out; Tween.Runs looks it up
    /// by this name.
    /// </summary>
    const string SlowMotion = "deathTime";

    readonly Duel _duel = new(teamSize: 2, new AbilityData { uid = 9200, animName = "attack", rangedIntValue1 = new(1, 1) });
    readonly BattleController _battle;
    readonly SplitCameras _split;

    public BattleViewTests()
    {
        _battle = _duel.Battle;
        _split = _battle.splitCameras;
    }

    public void Dispose() => _duel.Dispose();

    /// <summary>
    /// Strength of the white flash: 1 is fully white, 0 shows the figure in its own colours.
    /// </summary>
    static float Whiteness(BattleCharacter figure) => figure.sharedMat.Flash.A;

    [Fact]
    public void Letters_on_a_figure_read_from_left_to_right_on_both_sides()
    {
        // Takes a point one unit to either side of the model's own middle through the model's
        // transform and the side's camera. If a side were mirrored, the point at -1 would land to
        // the right of the one at 1.
        foreach (BattleSide side in new[] { _battle.playerSide, _battle.enemySide }) Assert.True(OnScreen(side, -1) < OnScreen(side, 1));

        static float OnScreen(BattleSide side, float x) =>
            side.camera.camera.WorldToScreen(Vector3.Transform(new(x, 1, 0), side.character.model.ToWorld)).X;
    }

    [Fact]
    public void A_hit_flashes_white_for_a_moment()
    {
        _duel.Enemy.DoDamage(new(5, ImpactType.Normal, isKillingBlow: true));
        Assert.Equal(1, Whiteness(_battle.enemyCharacter));
        Assert.Equal(0, Whiteness(_battle.playerCharacter));
        _duel.Game.Run(0.2f);
        // Partway through the fade, after 0.2 seconds, the flash has to be weaker but still
        // visible. After another 0.2 seconds it has to be gone to three decimals.
        Assert.InRange(Whiteness(_battle.enemyCharacter), 0.5f, 0.9f);
        _duel.Game.Run(0.2f);
        Assert.Equal(0, Whiteness(_battle.enemyCharacter), 3);
    }

    [Fact]
    public void A_knock_out_slows_time_for_a_second_and_then_the_model_is_gone()
    {
        BattleCharacter fallen = _battle.enemyCharacter;
        bool isOver = false;
        fallen.DeathCompleted += () => isOver = true;
        _duel.Enemy.DoDamage(new(1000, ImpactType.None, isKillingBlow: true));
        // Read without a step in between, so the slowdown and the full flash must be set within
        // the damage call itself, while the model is still there.
        Assert.Equal(0.25f, Time.Scale);
        Assert.True(fallen.model.IsActive);
        Assert.Equal(1, Whiteness(fallen));
        _duel.Game.RunUntil(() => isOver);
        Assert.Equal(1, Whiteness(fallen));
        Assert.False(fallen.model.IsActive);
        // DeathCompleted comes before time is back to normal, so the scale can be compared with 1
        // only once the tween has ended.
        _duel.Game.RunUntil(() => !Tween.Runs(SlowMotion), 2);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Time_never_slows_down_for_one_of_two_machines()
    {
        // PlayDeath looks at the definition when it runs, so changing it in the middle of a fight
        // is enough. With a player on another machine, a local slowdown would put the two games
        // out of step.
        BattleController.battleDefinition!.playerAIType = PlayerAIType.Network;
        _battle.enemyCharacter.PlayDeath();
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Whoever_comes_back_to_life_brings_time_back()
    {
        _battle.playerCharacter.PlayDeath();
        // Long enough for the slowdown to be under way and short enough for it not to have ended,
        // so the revival has to undo both the time scale and the flash.
        _duel.Game.Run(0.2f);
        _battle.playerCharacter.PlayRevive();
        Assert.Equal((1, 0), (Time.Scale, Whiteness(_battle.playerCharacter)));
    }

    [Theory]
    [InlineData("portrait", true, true), InlineData("FULLSCREEN", false, true), InlineData("merge", false, false)]
    public void A_shot_takes_the_screen_and_gives_it_back(string mode, bool isOtherSeen, bool isSplit)
    {
        // Positions and angle are noted before the shot, because coming home is measured against
        // them at the end.
        BattleCamera camera = _battle.playerBattleCamera, other = _battle.enemyBattleCamera;
        (float angle, Vector3 home, Vector3 otherHome) = (_split.angle, camera.camera.Object.Position, other.camera.Object.Position);

        // Text picks the kind of shot. A portrait leaves the other camera on, FULLSCREEN turns it
        // off but keeps the split, and merge gives up both.
        camera.OffsetIn(new() { Text = mode, Whole = 30 });
        _duel.Game.Run(0.6f);
        Assert.True(camera.isPlaying);
        Assert.Equal((isOtherSeen, isSplit), (other.camera.Enabled, _split.isSplit));
        if (isSplit) Assert.Equal(240, _split.angle);

        camera.OffsetOut(new() { Whole = 30 });
        _duel.Game.Run(0.6f);
        Assert.False(camera.isPlaying);
        Assert.Equal((true, true, false), (other.camera.Enabled, _split.isSplit, camera.isFullscreen));
        // Angle and offset must match exactly, while the camera positions may differ by a
        // thousandth, which leaves room for float arithmetic along the way.
        Assert.Equal((angle, Vector3.Zero), (_split.angle, _split.offset));
        Assert.InRange(Vector3.Distance(home, camera.camera.Object.Position), 0, 0.001f);
        Assert.InRange(Vector3.Distance(otherHome, other.camera.Object.Position), 0, 0.001f);
    }

    [Theory]
    [InlineData("portrait"), InlineData("merge")]
    public void What_changes_during_a_shot_moves_no_camera_before_both_are_home(string mode)
    {
        BattleCamera camera = _battle.playerBattleCamera, other = _battle.enemyBattleCamera;
        camera.OffsetIn(new() { Text = mode, Whole = 10 });
        _duel.Game.Run(0.3f);
        // Where the shot has pushed the other camera. The status effect added next would normally
        // move that camera, but has to wait until the shot is over.
        Vector3 aside = other.offset.LocalPosition;
        other.character!.AddStatusEffect(new Cute(other.character, _battle.enemyActionMeter, duration: 9, casterAccessory: null));
        _duel.Game.Run(1);
        Assert.Equal(aside, other.offset.LocalPosition);

        camera.OffsetOut(new() { Whole = 10 });
        // One step sets the way home in motion, so the new screen size arrives while both cameras
        // are moving and their goals change under them.
        _duel.Game.Step();
        _duel.Game.Resize(405, 900);
        _duel.Game.Run(1);
        // Compared with targetOffsetPosition and not with the place before the shot, since the
        // effect and the new size may both have moved the goal.
        foreach (BattleCamera each in new[] { camera, other })
            Assert.InRange(Vector3.Distance(each.targetOffsetPosition, each.offset.LocalPosition), 0, 0.001f);
    }

    [Fact]
    public void A_shot_ends_with_its_battle()
    {
        bool hasComeHome = false;
        _battle.playerBattleCamera.OffsetOutComplete += () => hasComeHome = true;
        _battle.playerBattleCamera.OffsetOut(new() { Whole = 30 });
        // Loading another scene in the middle of the way home must stop it: OffsetOutComplete may
        // not fire for a battle that is gone.
        _duel.Game.Load("Test/Empty");
        _duel.Game.Run(1);
        Assert.False(hasComeHome);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void An_abstract_background_takes_the_arenas_place_until_its_shot_ends(bool isCutOff)
    {
        BattleCamera rig = _battle.enemyBattleCamera;
        AbstractCamera other = AbstractCamera.instance!;
        rig.Play("power up", isAbilityAnimation: true);
        _duel.Game.RunUntil(() => other.camera.Enabled, 1);
        // While the abstract camera draws the background, the rig clears depth alone and leaves
        // out the background layer. Otherwise it would paint the arena over it.
        Assert.Equal((Clearing.Depth, false), (rig.camera.Clears, rig.camera.Mask.Has(Layer.Background)));
        SceneObject background = Assert.Single(other.centerAnchor.Children);
        _duel.Game.Run(0.25f);
        Assert.Equal((true, 0), (other.whiteFade.Object.IsActive, other.whiteFade.Color.A));

        // Swapping the animator's states breaks the shot off halfway, so its own ending never
        // plays. The arena then has to return within 0.05 seconds instead of a second.
        if (isCutOff) rig.animator.States = _battle.battleVictoryAnimController;
        _duel.Game.RunUntil(() => !other.camera.Enabled, isCutOff ? 0.05f : 1);
        Assert.Equal((Clearing.Sky, true, false), (rig.camera.Clears, rig.camera.Mask.Has(Layer.Background), background.IsActive));
    }

    [Fact]
    public void A_blow_never_keeps_a_camera_away_from_home()
    {
        BattleCamera camera = _battle.playerBattleCamera;
        camera.Play("attack heavy", isAbilityAnimation: true);
        _duel.Game.Run(0.3f);
        _duel.Figure.DoDamage(new(1, ImpactType.Normal, isKillingBlow: false));
        // No assertion follows: the wait is the check, and a camera still playing two seconds
        // after the blow fails it.
        _duel.Game.RunUntil(() => !camera.isPlaying, 2);
    }

    [Fact]
    public void Numbers_tell_what_a_hit_came_to()
    {
        var hit = new DamageResult(12, ImpactType.Normal, isKillingBlow: true) { luckBonusDamage = 5, classBonusDamage = 3, bonusClass = CharacterClass.Tech };
        _duel.Enemy.DoDamage(hit);
        DamageText text = SceneObject.FindComponent<DamageText>()!;
        Assert.Equal((false, true, true), (text.damageAnimator.Object.IsActive, text.luckyDuckAnimator.Object.IsActive, text.classBonusAnimator.Object.IsActive));
        // Luck is added to the base damage, 12 + 5 = 17, and shown by the lucky duck in place of
        // the plain number. The class bonus of 3 stays apart as "+3".
        Assert.Equal(("17", "+3"), (text.luckyDuckDamageText.Text, text.classDamageText.Text));

        // Held time must not use up the life of a number: after 4 seconds on hold it is still
        // there, and it goes within 3.1 seconds of the release.
        Time.Hold("wheel");
        _duel.Game.Run(4);
        Assert.True(text.Object.IsActive);
        Time.Release("wheel");
        _duel.Game.Run(3.1f);
        Assert.False(text.Object.IsActive);
    }

    [Theory]
    [InlineData(0), InlineData(0.15f)]
    public void Numbers_that_come_together_can_all_be_read_and_give_way_later(float secondsApart)
    {
        // The middle hit carries a class bonus and so takes up more room than its neighbours,
        // which makes overlapping likelier.
        foreach (int classBonus in new[] { 0, 3, 0 })
        {
            _duel.Enemy.DoDamage(new(11, ImpactType.Normal, isKillingBlow: false) { classBonusDamage = classBonus });
            _duel.Game.Run(secondsApart);
        }
        _duel.Game.Run(0.65f);
        List<DamageText> texts = SceneObject.FindComponents<DamageText>().FindAll(text => text.isLegible);
        Assert.Equal(3, texts.Count);
        // Each text overlaps itself, so exactly one match means that it overlaps none of the
        // others.
        Assert.All(texts, text => Assert.Single(texts, other => Overlap(text.place, other.place)));

        // A hit that comes later pushes the earlier three aside at once, without a step in
        // between.
        _duel.Enemy.DoDamage(new(1, ImpactType.Normal, isKillingBlow: false));
        Assert.DoesNotContain(texts, text => text.isLegible);

        // A slanted shout measures a little wider.
        static bool Overlap(Rect a, Rect b) => a.X + 4 < b.Right && b.X + 4 < a.Right && a.Y < b.Top && b.Y < a.Top;
    }

    [Theory]
    [InlineData(100, "Full"), InlineData(90, "7")]
    public void A_heal_tells_when_nothing_was_missing(int hitPoints, string shown)
    {
        _duel.Figure.hitPoints = hitPoints;
        _duel.Figure.DoHeal(new(null, _duel.Figure, 7));
        // At 100 hit points nothing is missing, so the text says Full instead of 7. At 90 the
        // whole heal fits and its amount is shown.
        Assert.Equal(shown, SceneObject.FindComponent<DamageText>()!.damageText.Text);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_tap_on_go_counts_once_and_only_where_it_may(bool isAllowed)
    {
        BattleCountdown countdown = _battle.battleCountdown;
        countdown.allowBonusTapping = isAllowed;
        // A number comes before GO so that the test also covers the same text and animator being
        // used again after they have been hidden.
        countdown.ShowNumber(2);
        _duel.Game.Run(0.1f);
        Assert.Equal("2", countdown.numberText.Text);
        _duel.Game.RunUntil(() => !countdown.animator.Object.IsActive, 2);

        countdown.ShowGo();
        _duel.Game.Run(0.1f);
        _duel.Game.Tap(new Vector2(0, 20));
        Assert.Equal((isAllowed, isAllowed), (countdown.isBonusTap, countdown.animator.IsName("Activated")));
        _duel.Game.RunUntil(() => !countdown.animator.Object.IsActive, 2);
    }

    [Fact]
    public void A_shake_fades_away_and_a_weaker_one_does_not_calm_it()
    {
        CameraShake shake = _battle.playerBattleCamera.cameraShake!;
        shake.SetPositionIntensity(1, 1, 1);
        // The weaker call comes second on purpose. If it replaced the first, the jerk could not
        // reach half a unit on all three axes.
        shake.SetPositionIntensity(new Vector3(0.1f));
        _duel.Game.Step();
        Vector3 jerk = Vector3.Abs(shake.Object.LocalPosition);
        Assert.InRange(Math.Min(jerk.X, Math.Min(jerk.Y, jerk.Z)), 0.5f, 1);
        _duel.Game.Run(1.5f);
        Assert.Equal((false, Vector3.Zero), (shake.isShaking, shake.Object.LocalPosition));
        // Rotation alone also counts as shaking, even after the position has come to rest.
        shake.SetRotationIntensity(1);
        _duel.Game.Run(0.3f);
        Assert.True(shake.isShaking);
    }

    [Theory]
    [InlineData(2.5f, 2), InlineData(3.5f, 4)]
    public void Ice_covers_whole_pieces(float wanted, int pieces)
    {
        FreezeBar ice = ObjectPool.GetObjectFromResource<FreezeBar>("Prefabs/GUI/Battle/FreezeBar")!;
        float piece = ice.width;
        ice.width = wanted * piece;
        // The wanted width goes to the nearest whole number of pieces, with halves going to the
        // even one: 2.5 gives 2 and 3.5 gives 4. The right cap sits at the end of that width.
        Assert.Equal((pieces * piece, pieces * piece), (ice.width, ice.rightCap.Object.LocalPosition.X));
        Assert.All(ice.sheens, sheen => Assert.Equal(sheen.Object.LocalPosition.X < ice.width, sheen.Object.IsActive));
    }
}
