/*
 * Bursts the jail's wall at an event of the story, then cuts to the ship's arrival and back to the
 * hero. SetPiece starts Play from that event, or on start while the scene is still due; once it is
 * over, ShowEnd puts the broken wall there at once. While this is due, FinalTournament keeps its
 * ship back on start. TakeWhale stands apart from all that and only sends the hero across.
 */
namespace Figwick.City;

/// <summary>The jail's wall bursts, and behind it comes the ship of the last tournament.</summary>
public sealed class JailArea : SetPiece
{
    /// <summary>Set once the hero has been taken to jail.</summary>
    public const string ArrestTrigger = "TakenToJail";
    /// <summary>Seconds that the ship takes to come.</summary>
    const float ShipTime = 5.5f;

    public SceneObject explosion;
    public SceneObject wallToExplode1, wallToExplode2, wallExploded;

    public override string eventName => "JailWallExplodeAnimation";
    protected override int missionUID => 38;
    /// <summary>
    /// The numbers don't follow the story: 37 comes after 38. Having a next mission also means that
    /// Play must call Remember itself.
    /// </summary>
    protected override int? nextMissionUID => 37;

    /// <summary>The ferry: from whichever side the hero is on to the other.</summary>
    public void TakeWhale()
    {
        CityController city = CityController.instance!;
        CityCharacter hero = city.cityCharacter;
        PathNode landing = city.jailOutsideStartPosition!;
        // A hero who stands on the landing outside the jail, or can walk there, leaves for the
        // city; any other walks to the beach dock first.
        if (hero.CurrentNode == landing || hero.CanReachNode(landing)) hero.MoveToInteractiveNode(landing, city.TravelToCity);
        else hero.MoveToInteractiveNode(city.cityBeachDockPosition, () => city.TravelToJail(insideJail: false));
    }

    protected override void ShowEnd()
    {
        wallToExplode1.SetActive(false);
        wallToExplode2.SetActive(false);
        wallExploded.SetActive(true);
    }

    protected override IEnumerator<Wait> Play()
    {
        using (var film = new CityFilm())
        {
            yield return film.Begin();
            GameUI.instance?.ShowCinemaBars(1);
            yield return Wait.Seconds(0.8f);
            yield return StartRoutine(Burst(film));

            GameUI.instance?.HideCinemaBars(1);
            film.ReturnToHero();
            yield return film.Talk("CONVO_VESK_AFTERJAIL_WALLBREAK");
            yield return Wait.Seconds(0.3f);

            FinalTournament ship = FinalTournament.instance!;
            ship.LoadFinalTournamentGroup();
            yield return StartRoutine(CutTo(film, ship.cameraTarget));
            Log.Info("FireFinalTournamnentIntro");
            ship.FireFinalTournamnentIntro();
            yield return Wait.Seconds(ShipTime);
            // Noted only after the ship has come. If the game is closed earlier, the whole scene
            // plays again on the next start, as long as 38 is completed and 37 isn't.
            Remember();
            ship.LetCrewAshore();
            Player.instance.Save();
            yield return StartRoutine(CutTo(film, CityController.instance!.cityCharacter.Object));
            yield return Wait.Seconds(1);
        }
        // The list of missions tells what is next.
        Communicator.instance?.ActivateMissions();
        Communicator.instance?.ShowMissionsPopup(CityName.Any, -1);
    }

    IEnumerator<Wait> Burst(CityFilm film)
    {
        film.Watch(wallExploded, approach: 2);
        yield return Wait.Seconds(1);

        // Somebody at the other side wants to be let in.
        for (int i = 0; i < 3; i++)
        {
            WXAudioManager.PlaySound("Audio/SFX/sfx_jail_knock");
            wallToExplode1.ShakePosition(0.3f, new(0.12f), vibrato: 20);
            wallToExplode2.ShakePosition(0.3f, new(0.12f), vibrato: 20);
            yield return Wait.Seconds(0.5f);
        }

        explosion.SetActive(true);
        WXAudioManager.PlaySound("Audio/SFX/sfx_boom");
        yield return Wait.Seconds(0.15f);

        // The walls are swapped 0.15 seconds into the explosion, by the same method that sets the
        // end state on a later start.
        ShowEnd();
        yield return Wait.Seconds(2);
    }

    static IEnumerator<Wait> CutTo(CityFilm film, SceneObject target)
    {
        using var cover = new TravelCover(TravelCover.Bars);
        yield return cover.UntilClosed();
        // Aimed while the cover is closed, with a second to settle, so that the jump isn't seen.
        film.Watch(target, approach: 100);
        yield return Wait.Seconds(1);
        yield return cover.Open();
    }
}
