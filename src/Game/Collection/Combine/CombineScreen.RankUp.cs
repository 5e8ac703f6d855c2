/*
 * Presents a new rank, once StartCombineRoutine has let Swallow raise it in the figure itself.
 * Until OpenRankUp runs, startingRank keeps the old rank, so that the bar can first fill up
 * against the old need. After the click, UpdateCharacter loads the state of the new rank.
 * OnDisabled also calls CloseRankUp, so a page that is left midway gets its panel, bar height and
 * camera depth back.
 */
namespace Figwick.Collection;

// A full bar: the toy steps forward, and the ability that has turned gold is presented.
public sealed partial class CombineScreen
{
    /// <summary>The depths at which the toy's camera draws behind the panel's backdrop, and in front of it.</summary>
    const float ViewerDepth = 3, ViewerDepthOverPanel = 5;
    const float ModelMoveTime = 0.75f, BarMoveTime = 0.6f, BarHeightOnPanel = -12.5f;

    static readonly Vector3 _modelPlaceOnPanel = new(0, 1.32f, 1.83f), _modelAnglesOnPanel = new(347, 0, 0);

    /// <summary>
    /// Taken in OpenRankUp before the bar is moved, for the way back and for CloseRankUp.
    /// </summary>
    float _barRestHeight;

    public Animator animator;
    public SceneObject rankUpScreen;
    public InterfaceItem rankUpNextButton;
    public List<RankUpAbilityButton> rankUpAbilityButtons = [];
    public Label rankUpAbilityName, rankUpAbilityDescription, rankUpAbilityEffectDescription, rankUpAbilityShinyDescription;

    IEnumerator<Wait> RankUp()
    {
        CityCharacter.Lines?.enhanceShinyClipSet.SayRandom();
        // Must come before the panel opens, because OnStep moves the bars only while it is closed.
        // EaseOut ends exactly on the target, so the comparison for equality does come true.
        yield return Wait.Until(IsCurrentShininessAtTarget);

        SceneObject viewer = Tower.modelViewer.Object;
        (Vector3 modelPreviousPosition, Vector3 modelPreviousRotation) = (viewer.Position, viewer.LocalEuler);
        OpenRankUp();
        // OpenRankUp has already advanced startingRank: going from rank 0 to 1 plays
        // "CombineScreen_RankUp_Intro", from 1 to 2 "CombineScreen_RankUp2_Intro".
        string states = startingRank == 1 ? "CombineScreen_RankUp" : $"CombineScreen_RankUp{startingRank}";
        MoveModel(_modelPlaceOnPanel, _modelAnglesOnPanel);
        shinyBar.MoveLocalYTo(BarHeightOnPanel, BarMoveTime).Ease(Ease.OutSine).Delay(0.5f);
        animator.Play($"{states}_Intro");
        animator.Apply();
        yield return Wait.ForClick(rankUpNextButton);

        MoveModel(modelPreviousPosition, modelPreviousRotation);
        Tween.Kill(shinyBar);
        shinyBar.MoveLocalYTo(_barRestHeight, BarMoveTime).Ease(Ease.OutSine).Delay(0.2f);
        yield return Wait.ForState(animator, $"{states}_Outro");
        // Points left over now count towards the next rank: with the default needs, 110 of 100
        // leave 10 of 150, a bar about 14 wide out of 212.
        UpdateCharacter();
        CloseRankUp();
    }

    void OpenRankUp()
    {
        HideCheatSheet();
        startingRank = character!.shinyRank;
        previewPoints = 0;
        _barRestHeight = shinyBar.LocalPosition.Y;
        // Ranks count from 1 and slots from 0, so rank 1 presents slot 0.
        Describe(AbilityInSlot(startingRank - 1));
        Tower.modelViewerCamera.camera.Depth = ViewerDepthOverPanel;
        rankUpScreen.SetActive(true);
        WXAudioManager.instance?.PlayClipFromResources(Sounds + "rankupsequence", WXAudioManager.SFX_GROUP, volume: 0.85f);
    }

    void CloseRankUp()
    {
        // Without an open panel _barRestHeight is unset or out of date, and would misplace the
        // bar.
        if (!rankUpScreen.IsActive) return;
        rankUpScreen.SetActive(false);
        Tween.Kill(shinyBar);
        shinyBar.LocalPosition = shinyBar.LocalPosition with { Y = _barRestHeight };
        VorlanTowerController.instance?.modelViewerCamera.camera.Depth = ViewerDepth;
    }

    void Describe(AbilityData? ability)
    {
        rankUpAbilityName.Text = ability is null ? "" : Texts.Get(ability.abilityNameKey, Sheets.Abilities);
        rankUpAbilityDescription.Text = ability is null ? "" : Texts.Get(ability.abilityDescriptionKey, Sheets.Abilities);
        rankUpAbilityEffectDescription.Text = ability is null ? ""
            : VYGParseHelper.GetAbilityEffectText(ability, character!, character!.GetAbilityPosition(ability));
        rankUpAbilityShinyDescription.Text = ability is null ? "" : VYGParseHelper.GetShinyEffectDescription(ability, character!);
    }

    static void MoveModel(Vector3 place, Vector3 angles)
    {
        SceneObject viewer = Tower.modelViewer.Object;
        Tween.Kill(viewer);
        viewer.MoveTo(place, ModelMoveTime).Ease(Ease.InOutSine);
        viewer.RotateLocalTo(angles, ModelMoveTime).Ease(Ease.InOutSine);
    }
}
