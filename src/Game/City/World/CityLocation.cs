namespace Figwick.City;

public enum CityLocation { None, Maravel, Kinovale, Duskeron, Cravick, Dunmarrow, Solandria, Brelmont, Orbitane, Beach }
